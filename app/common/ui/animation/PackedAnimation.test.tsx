import { afterEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Life, LifeContext } from '#platform'
import { devTools } from '#sandbox/devTools.ts'
import type { AnimationName } from './loadAnimation.ts'
import { PackedAnimation } from './PackedAnimation.tsx'

const wantMotion = (value: 'reduce' | '') =>
  devTools.send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })

afterEach(() => wantMotion(''))

test('plays to its end and says so once', async () => {
  const onEnd = vi.fn()
  const { container } = await render(<PackedAnimation name="score" onEnd={onEnd} />)
  const frames = new Set<string>()
  await vi.waitFor(() => {
    frames.add(container.querySelector('svg')?.innerHTML ?? '')
    expect(onEnd).toHaveBeenCalled()
  })
  expect(frames.size).toBeGreaterThan(5)
  await new Promise((over) => setTimeout(over, 100))
  expect(onEnd).toHaveBeenCalledOnce()
})

test('a picture that can not be had counts as ended', async () => {
  const heard: string[] = []
  await render(
    <PackedAnimation
      name={'none' as AnimationName}
      loop
      onError={() => heard.push('error')}
      onEnd={() => heard.push('end')}
    />,
  )
  await vi.waitFor(() => expect(heard).toEqual(['error', 'end']))
})

test('without motion a picture stands still, or has ended where there is nothing to see', async () => {
  await wantMotion('reduce')
  const onEnd = vi.fn()
  const { container, rerender } = await render(<PackedAnimation name="energy" loop onEnd={onEnd} />)
  const drawn = await vi.waitFor(() => {
    const { innerHTML } = container.querySelector('svg')!
    expect(innerHTML).toContain('path')
    return innerHTML
  })
  await new Promise((over) => setTimeout(over, 200))
  expect(container.querySelector('svg')!.innerHTML).toBe(drawn)
  expect(onEnd).not.toHaveBeenCalled()

  await rerender(<PackedAnimation name="fireworks" onEnd={onEnd} />)
  expect(onEnd).toHaveBeenCalledOnce()
  expect(container.querySelector('svg')).toBeNull()
})

test('rests while nobody looks', async () => {
  const life = new Life()
  const { container } = await render(
    <LifeContext value={life}>
      <PackedAnimation name="slotmachine_idle" loop />
    </LifeContext>,
  )
  const drawn = () => container.querySelector('svg')?.innerHTML ?? ''
  const moves = async () => {
    const before = drawn()
    await vi.waitFor(() => expect([before, '']).not.toContain(drawn()))
  }
  await moves()
  life.setCovered(true)
  const rest = drawn()
  await new Promise((over) => setTimeout(over, 200))
  expect(drawn()).toBe(rest)
  life.setCovered(false)
  await moves()
})
