import '../tokens.css'
import { StrictMode } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GuidePosMgr } from '#common/guide/GuidePosMgr.ts'
import { MainBottomMenuBar } from './MainBottomMenuBar.tsx'

const names = ['发现', '星港', '明星定制']
const items = names.map((name) => (selected: boolean) => (
  <i data-icon={name} style={{ display: 'block', width: 50, height: 50, opacity: selected ? 1 : 0.5 }} />
))

async function show(index: number) {
  const onTap = vi.fn<(index: number) => void>()
  const bar = (at: number) => (
    <StrictMode>
      <div style={{ position: 'fixed', insetInline: 0, bottom: 0 }}>
        <MainBottomMenuBar
          index={at}
          height={55}
          animationDuration={300}
          itemsBuilder={items}
          titles={names}
          onTap={onTap}
        />
      </div>
    </StrictMode>
  )
  const screen = await render(bar(index))
  const glides = () => document.getAnimations().filter((animation) => !(animation instanceof CSSTransition))
  /** Icons that can be seen, from left to right, with the height of their middle above the bar's foot. */
  const icons = () =>
    [...screen.container.querySelectorAll<HTMLElement>('[data-icon]')]
      .filter((icon) => icon.parentElement!.checkVisibility({ opacityProperty: true }))
      .map((icon) => ({ box: icon.getBoundingClientRect(), name: icon.dataset.icon }))
      .sort((one, other) => one.box.x - other.box.x)
      .map(({ box, name }) => [name, Math.round(innerHeight - box.y - 25)])
  return { screen, onTap, glides, icons, turnTo: (at: number) => screen.rerender(bar(at)) }
}

test('the chosen icon floats over the bar, which glides where its owner wants it', async () => {
  const { glides, icons, turnTo } = await show(1)
  expect(icons()).toEqual([
    ['发现', 58],
    ['星港', 72],
    ['明星定制', 58],
  ])

  await turnTo(2)
  expect(glides()).not.toEqual([])
  await vi.waitFor(() => expect(glides()).toEqual([]))
  await vi.waitFor(() =>
    expect(icons()).toEqual([
      ['发现', 58],
      ['星港', 58],
      ['明星定制', 72],
    ]),
  )
})

test('a tap on any tab is reported; on the shown one nothing moves', async () => {
  const { screen, onTap, glides, turnTo } = await show(0)
  await screen.getByRole('button', { name: '发现' }).click()
  await screen.getByRole('button', { name: '明星定制' }).click()
  expect(onTap.mock.calls).toEqual([[0], [2]])
  await turnTo(0)
  expect(glides()).toEqual([])
})

test('the next glide begins where the last one was interrupted', async () => {
  const { glides, turnTo } = await show(0)
  await turnTo(2)
  for (const glide of glides()) {
    glide.pause()
    glide.currentTime = 100
  }
  const edge = () =>
    new DOMMatrix(getComputedStyle(document.querySelector('svg')!.parentElement!).transform).e
  const reached = edge()
  expect(reached).toBeGreaterThan(50)
  await turnTo(1)
  for (const glide of glides()) {
    glide.pause()
    glide.currentTime = 0
  }
  expect(edge()).toBeCloseTo(reached, 0)
})

test('guides point to the icons and titles of the outer tabs', async () => {
  await show(1)
  const third = innerWidth / 3
  expect(GuidePosMgr.getOffset(16).x).toBe(third / 2 - 25)
  expect(GuidePosMgr.getOffset(32).x).toBe(third * 2.5 - 28)
})
