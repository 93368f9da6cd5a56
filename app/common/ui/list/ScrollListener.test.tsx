/*
 * Checks the path from raw scroll to callback in two halves. The table feeds ScrollType.withLast
 * directly, and the second test drives a real list with a simulated finger through ScrollListener
 * and the ScrollWatch behind it.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Finger } from '#sandbox/Finger.ts'
import { ScrollListener } from './ScrollListener.tsx'
import { ScrollType } from './ScrollType.ts'

// Directions are those of the content, so going forward on the y axis reads as 'up'. A rest takes
// the last direction and ignores its own axis and sign, as the fifth row shows; with nothing
// before it, it falls back to them.
test.each([
  [{ isAtRest: false, axis: 'y', isForward: true }, null, true, 'up'],
  [{ isAtRest: false, axis: 'y', isForward: false }, null, true, 'down'],
  [{ isAtRest: false, axis: 'x', isForward: true }, null, true, 'left'],
  [{ isAtRest: false, axis: 'x', isForward: false }, null, true, 'right'],
  [{ isAtRest: true, axis: 'y', isForward: false }, new ScrollType(true, 'left'), false, 'left'],
  [{ isAtRest: true, axis: 'y', isForward: true }, null, false, 'up'],
] as const)('%o after %o is %s %s', (event, last, isStart, direction) => {
  expect(ScrollType.withLast(event, last)).toEqual(new ScrollType(isStart, direction))
})

test('tells of the start, the turn and the end of what the fan scrolls, and of nothing else', async () => {
  const scrollCallback = vi.fn()
  const screen = await render(
    <ScrollListener scrollCallback={scrollCallback}>
      <div data-testid="list" style={{ height: 500, overflowY: 'auto' }}>
        <div style={{ height: 3000 }} />
      </div>
    </ScrollListener>,
  )
  // No input came before this scroll, so ScrollWatch must not count it as the fan's.
  screen.getByTestId('list').element().scrollTop = 300
  const finger = new Finger()
  // The scroll event comes later than the assignment; without this wait the next check would pass
  // before anything could have been heard.
  await new Promise((over) => setTimeout(over, 100))
  expect(scrollCallback).not.toHaveBeenCalled()

  await finger.down(100, 400)
  // The list goes forward and then back, which makes one start and one turn. The rest after the
  // finger lifts repeats 'down'.
  await finger.move(0, -150)
  await finger.move(0, 100)
  await finger.up()
  const heard = () => scrollCallback.mock.calls.map(([{ isStart, direction }]) => `${isStart} ${direction}`)
  await vi.waitFor(() => expect(heard()).toEqual(['true up', 'true down', 'false down']))
})
