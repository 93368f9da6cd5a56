/*
 * Drives a real Pager in the browser with simulated fingers and wheels, and checks where its pages
 * stand and which callbacks it makes. Each test renders the same box of 350 by 800 pixels, so
 * distances can be written as plain numbers. What the fan chose is told within the release itself,
 * hence onSelect is checked right after the finger is up; the motion takes longer, so places are
 * awaited through inView. Props passed to a rerender replace the earlier ones, which is how lists
 * grow, shrink or become locked halfway through a test.
 */
import { describe, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Finger } from '#sandbox/Finger.ts'
import { Pager } from './Pager.tsx'

type Props = Partial<Parameters<typeof Pager>[0]>

const pager = (props: Props) => (
  <div data-testid="pager" style={{ width: 350, height: 800, margin: 20 }}>
    <Pager
      axis="y"
      count={4}
      page={(index) => <p style={{ height: '100%' }}>第 {index + 1} 页</p>}
      {...props}
    />
  </div>
)

/** How far a page lies from its place in view; NaN while it doesn't exist. */
function away(index: number): number {
  const frame = page.getByTestId('pager').element().getBoundingClientRect()
  const found = page.getByText(`第 ${index + 1} 页`, { exact: true }).query()
  // A single NaN spoils the whole sum, so for a page that isn't drawn neither toBe(0) nor
  // toBeLessThan can pass by accident. The text's parent is measured because that is the page's
  // place in the track.
  const { left, top } = found?.parentElement?.getBoundingClientRect() ?? { left: Number.NaN, top: 0 }
  return Math.round(left - frame.left + top - frame.top)
}

const inView = (index: number) => vi.waitFor(() => expect(away(index)).toBe(0))

async function swipe(dx: number, dy: number, steps?: number, pace = 16) {
  const finger = new Finger(pace)
  await finger.down(200, 400)
  await finger.move(dx, dy, steps)
  await finger.up()
}

test('a list that grows during a drag neither stops the drag nor starts its page anew', async () => {
  const onSelect = vi.fn()
  const screen = await render(pager({ index: 2, onSelect }))
  expect(away(2)).toBe(0)
  const third = screen.getByText('第 3 页').element()
  const finger = new Finger(16)
  await finger.down(200, 700)
  await finger.move(0, -150)
  // The finger is still down, so measure() puts the new pages off and #release takes them in. The
  // index stays 2 on purpose: an unchanged index causes no jump, even after the fan has gone
  // elsewhere.
  await screen.rerender(pager({ index: 2, onSelect, count: 14 }))
  await finger.move(0, -200)
  expect(away(2)).toBeLessThan(-200)
  await finger.up()
  await inView(3)
  expect(third.isConnected).toBe(true)

  // Index 4 lies beyond the four pages of the first render, so getting there proves that the
  // longer list was taken in.
  await swipe(0, -200)
  await inView(4)
  await screen.rerender(pager({ index: 13, onSelect, count: 14 }))
  expect(away(13)).toBe(0)
  expect(onSelect.mock.calls.flat()).toEqual([3, 4, 13])
})

test('no quick flick is lost, however long the finger was on its way', async () => {
  const onSelect = vi.fn()
  await render(pager({ count: 20, onSelect }))
  // At 25 pixels a step these drags are 100, 250, 275 and 300 pixels long and equally quick; what
  // differs is how long they last, and so when the carousel last forgot the speed.
  for (const steps of [4, 10, 11, 12]) await swipe(0, -steps * 25, steps)
  // A phone that hardly keeps up.
  await swipe(0, -200, 2, 120)
  expect(onSelect.mock.calls.flat()).toEqual([1, 2, 3, 4, 5])
  await inView(5)
})

test('a thumb moves in an arc: a drag that begins flat turns the page under the finger', async () => {
  const onSelect = vi.fn()
  await render(pager({ onSelect }))
  const finger = new Finger(16)
  await finger.down(300, 600)
  // Ten pixels along the axis don't exceed the slop of 10, and 60 across outweigh them, so this is
  // no drag yet and the page stands still.
  await finger.move(-60, -10, 4)
  expect(away(0)).toBe(0)
  await finger.move(-30, -300)
  await vi.waitFor(() => expect(away(0)).toBeLessThan(-200))
  // While the finger is down, a select event of the carousel is passed over; the page is told
  // once, at the release.
  expect(onSelect).not.toHaveBeenCalled()
  await finger.up()
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(1)
})

test('a swipe across pages that the fan can’t turn is no tap on them', async () => {
  const onPointerUp = vi.fn()
  await render(pager({ locked: true, onPointerUp }))
  await swipe(-150, 4)
  expect(onPointerUp).not.toHaveBeenCalled()
  // A press without motion does reach the handler, so the silence before wasn't for want of a
  // listener.
  await swipe(0, 0)
  expect(onPointerUp).toHaveBeenCalledOnce()
})

test('a finger that stops a page on its way taps nothing on it', async () => {
  const onClick = vi.fn()
  const button = () => <button type="button" style={{ width: '100%', height: '100%' }} onClick={onClick} />
  const onSelect = vi.fn()
  await render(pager({ onSelect, page: button }))
  const tap = async () => {
    const finger = new Finger(16)
    await finger.down(200, 750)
    await finger.up()
  }
  // This first tap, on a page at rest, shows that the button hears clicks at all. It is the one
  // call that the last line still counts.
  await tap()
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledOnce())
  const finger = new Finger(16)
  await finger.down(200, 600)
  await finger.move(0, -200)
  // However slow the machine is, the page is still on its way.
  const still = vi.spyOn(window, 'requestAnimationFrame').mockReturnValue(0)
  // Without animation frames the page stays hundreds of pixels from its target, well over the 50
  // within which a tap would count. The choice is told nonetheless, as it doesn't wait for the
  // arrival.
  await finger.up()
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(1)
  // Listening on the document in the capture phase hears the click before the pager's root
  // swallows it. Waiting for it proves that the tap did produce a click, which a bare count of
  // onClick couldn't tell from one still to come.
  const clicked = new Promise((done) =>
    document.addEventListener('click', done, { capture: true, once: true }),
  )
  await tap()
  await clicked
  still.mockRestore()
  expect(onClick).toHaveBeenCalledOnce()
})

test('a drag goes on when what the finger stands on vanishes', async () => {
  const onSelect = vi.fn()
  const screen = await render(pager({ onSelect }))
  const finger = new Finger(16)
  await finger.down(200, 400)
  await finger.move(0, -60)
  // With another tag React can't reuse the element the finger went down on: it is removed, and the
  // drag has to go on without it.
  await screen.rerender(pager({ onSelect, page: (index) => <h1>第 {index + 1} 页</h1> }))
  await finger.move(0, -200)
  expect(away(0)).toBeLessThan(-150)
  await finger.up()
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(1)
})

test('tells of its own drags, and once a touch of a drag past the last page', async () => {
  const heard: string[] = []
  const listeners = {
    onDragStart: () => heard.push('start'),
    onDragEnd: () => heard.push('end'),
    onPastEnd: () => heard.push('past the end'),
    onSelect: (index: number) => heard.push(`page ${index}`),
  }
  const screen = await render(pager({ count: 2, ...listeners }))
  await swipe(-150, 4)
  await swipe(0, 100)
  // A drag back from the first page has nowhere to go, so it starts and ends without a page. It
  // isn't past the end either, which takes a forward drag on the last page.
  expect(heard.splice(0)).toEqual(['start', 'end'])
  await swipe(0, -200)
  // The end comes before the page because #release ends the drag first and then tells the choice.
  expect(heard.splice(0)).toEqual(['start', 'end', 'page 1'])
  await swipe(0, -300)
  expect(heard.splice(0)).toEqual(['start', 'past the end', 'end'])

  await screen.rerender(pager({ count: 2, ...listeners, locked: true }))
  await swipe(0, 300)
  expect(heard).toEqual([])
  await inView(1)
})

test('with a threshold of its own the length of the drag alone decides', async () => {
  const onSelect = vi.fn()
  await render(pager({ axis: 'x', threshold: 1 / 7, peek: 30, onSelect }))
  // A seventh of 350 pixels is 50. So 45 pixels in two steps turn nothing, while 60 spread over
  // thirty steps do.
  await swipe(-45, 0, 2)
  expect(onSelect).not.toHaveBeenCalled()
  await swipe(-60, 0, 30)
  expect(onSelect).toHaveBeenLastCalledWith(1)
  await inView(1)
  // The next page begins 350 - 30 = 320 pixels along, leaving its first 30 in view.
  expect(away(2)).toBe(320)
})

test('a list that shrinks leaves the fan at its last page', async () => {
  const { rerender } = await render(pager({ axis: 'x', count: 3, index: 2, peek: 30 }))
  await inView(2)
  // The index still names a page that is gone, but as it hasn't changed no jump follows; measure()
  // alone brings the pager to its new last page.
  await rerender(pager({ axis: 'x', count: 2, index: 2, peek: 30 }))
  await inView(1)
  await rerender(pager({ axis: 'x', count: 1, index: 2, peek: 30 }))
  await inView(0)
})

// The list is 600 pixels high and the pager in it 800, so there is room to scroll whenever the
// pager leaves a wheel event alone. Both tests share the two mocks, which is why the second clears
// onSelect first.
describe('in a list that a wheel scrolls', () => {
  const onSelect = vi.fn()
  const onPastEnd = vi.fn()
  const list = (props: Props) => (
    <div data-testid="list" style={{ height: 600, overflow: 'auto' }}>
      {pager({ count: 3, onSelect, onPastEnd, ...props })}
    </div>
  )
  const scrolled = () => page.getByTestId('list').element().scrollTop
  const wheel = (dx: number, dy: number, events: number) => new Finger(16).wheel(200, 400, dx, dy, events)

  test('each gesture along the axis turns one page, however long it runs on', async () => {
    const { rerender } = await render(list({}))
    await wheel(0, 30, 60)
    // The first event's 2 pixels are under the slop of 4; the second makes it 4 along against 2
    // across, and the page turns.
    await wheel(1, 2, 40)
    expect(onSelect.mock.calls.flat()).toEqual([1, 2])
    await rerender(list({ locked: true }))
    // A locked pager lets the wheel through, but a list at its top can't scroll further up, so
    // scrolled() stays 0.
    await wheel(0, -30, 10)
    await rerender(list({}))
    await inView(2)
    expect(scrolled()).toBe(0)

    // On the last page turn() answers false, and the gesture keeps that answer: onPastEnd is
    // called once for ten events, and the list scrolls with them.
    await wheel(0, 30, 10)
    expect(onPastEnd).toHaveBeenCalledOnce()
    await vi.waitFor(() => expect(scrolled()).toBeGreaterThan(100))
  })

  test('pages side by side leave it what goes up and down', async () => {
    onSelect.mockClear()
    await render(list({ axis: 'x', peek: 30 }))
    await wheel(3, 30, 10)
    await vi.waitFor(() => expect(scrolled()).toBeGreaterThan(100))
    expect(onSelect).not.toHaveBeenCalled()
    await wheel(30, 3, 60)
    expect(onSelect).toHaveBeenCalledExactlyOnceWith(1)
  })
})
