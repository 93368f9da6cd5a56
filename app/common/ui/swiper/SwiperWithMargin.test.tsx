/*
 * Checks the banner's timed and swiped page changes through the marks below it, where the active
 * one is 10 pixels wide. Intervals are in seconds: 0.3 lets pages change during a test, while 60
 * keeps the timer out of tests about fingers.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Finger } from '#sandbox/Finger.ts'
import { SwiperWithMargin } from './SwiperWithMargin.tsx'

const swiper = (itemCount: number, interval = 0.3, onItemClick?: (index: number) => void) => (
  <SwiperWithMargin
    {...{ itemCount, interval, onItemClick }}
    width={375}
    height={150}
    margin={8}
    itemBuilder={(index) => <p>第 {index + 1} 页</p>}
  />
)

/** The page whose mark is long. */
const active = (container: Element) =>
  [...container.querySelectorAll<HTMLElement>('[aria-hidden] > span')].findIndex(
    ({ style }) => style.width === '10px',
  )

test('pages change by themselves, go on when the owner renders, and start anew with new pages', async () => {
  const screen = await render(swiper(3))
  expect(active(screen.container)).toBe(0)
  await vi.waitFor(() => expect(active(screen.container)).toBe(1))
  await screen.rerender(swiper(3))
  expect(active(screen.container)).toBe(1)
  // Another itemCount is another key, so React mounts a new Swiper, which begins at page 0.
  await screen.rerender(swiper(4))
  expect(active(screen.container)).toBe(0)
})

test('one page stays', async () => {
  const screen = await render(swiper(1, 0.05))
  const track = screen.container.querySelector('p')!
  const { left } = track.getBoundingClientRect()
  // Time for six changes at 50 ms each, if a single page had a timer; it gets null instead.
  await new Promise((over) => setTimeout(over, 300))
  expect(track.getBoundingClientRect().left).toBe(left)
})

test('a swipe turns the page without tapping it, and a tap names its page', async () => {
  const onItemClick = vi.fn()
  const screen = await render(swiper(3, 60, onItemClick))
  const finger = new Finger(16)
  await finger.down(300, 60)
  await finger.move(-200, 5)
  await finger.up()
  await vi.waitFor(() => expect(active(screen.container)).toBe(1))
  // The swipe began and ended on a button, yet its onClick must not fire.
  expect(onItemClick).not.toHaveBeenCalled()
  await new Promise((over) => setTimeout(over, 600))
  await screen.getByText('第 2 页').click()
  expect(onItemClick).toHaveBeenCalledExactlyOnceWith(1)
})

test('a slow drag leads from the first page round to the last', async () => {
  const screen = await render(swiper(3, 60))
  const finger = new Finger(100)
  await finger.down(60, 60)
  // Dragging right asks for the page before; ahead of index 0 that is index 2, the last of three.
  await finger.move(250, 0, 25)
  await finger.up()
  await vi.waitFor(() => expect(active(screen.container)).toBe(2))
})
