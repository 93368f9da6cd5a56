/*
 * Collects every value the builder is given and runs the animation twice through the controller it
 * hands out, checking what is drawn before, during and after each run.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { type AnimationController, curves } from '#platform'
import { SimpleAnimator } from './SimpleAnimator.tsx'

test('runs from its start to its end when told to, and shows the initial value around that', async () => {
  const values: number[] = []
  let controller: AnimationController | null = null
  await render(
    <SimpleAnimator
      begin={0.4}
      end={1}
      duration={100}
      curve={curves.linear}
      initialValue={7}
      autoStart={false}
      animatorChildBuilder={(value, its) => {
        controller = its
        values.push(value)
        return null
      }}
    />,
  )
  // As a set, because the number of renders does not matter, only that nothing but 7 was drawn.
  expect(new Set(values)).toEqual(new Set([7]))
  for (let run = 0; run < 2; run++) {
    values.length = 0
    await controller!.forward({ from: 0 })
    await vi.waitFor(() => expect(values.at(-1)).toBe(7))
    // 7 lies outside 0.4 to 1, so resting values can be told from moving ones.
    const moving = values.filter((value) => value !== 7)
    expect(moving.length).toBeGreaterThan(1)
    expect(moving).toEqual(moving.toSorted())
    // At controller value 0 the result is 0.4 + 0.6 * 0.
    expect(moving[0]).toBe(0.4)
  }
})
