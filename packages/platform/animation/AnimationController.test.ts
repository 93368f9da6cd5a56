import { expect, test } from 'vitest'
import { AnimationController } from './AnimationController.ts'
import { curves } from './curves.ts'

test('moves to its ends and back, and says where it is', async () => {
  const controller = new AnimationController(300)
  const statuses = new Set<string>()
  const values: number[] = []
  controller.addListener(() => {
    statuses.add(controller.status)
    values.push(controller.value)
  })

  await controller.forward()
  expect([...statuses]).toEqual(['forward', 'completed'])
  expect(values).toEqual(values.toSorted((a, b) => a - b))
  expect(values.at(-1)).toBe(1)
  expect(values.length).toBeGreaterThan(3)

  const start = performance.now()
  await controller.animateTo(0.75)
  expect(performance.now() - start).toBeLessThan(250)
  expect(controller.value).toBe(0.75)

  controller.reset()
  expect([controller.value, controller.status, controller.isAnimating]).toEqual([0, 'dismissed', false])
})

test('moves nothing once it is disposed', async () => {
  const controller = new AnimationController(50)
  void controller.forward()
  controller.dispose()
  const { value } = controller
  await new Promise((later) => setTimeout(later, 80))
  expect(controller.value).toBe(value)
})

test('curves keep their ends and are the ones of CSS', () => {
  for (const curve of Object.values(curves)) expect([curve(0), curve(1)]).toEqual([0, 1])
  const element = document.body.appendChild(document.createElement('i'))
  const css = element.animate(
    { opacity: [0, 1] },
    { duration: 1000, easing: 'cubic-bezier(0.42, 0, 0.58, 1)' },
  )
  css.pause()
  for (const time of [0.1, 0.35, 0.8]) {
    css.currentTime = time * 1000
    expect(curves.easeInOut(time)).toBeCloseTo(Number(getComputedStyle(element).opacity), 3)
  }
})
