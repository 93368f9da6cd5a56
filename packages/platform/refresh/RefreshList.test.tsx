/*
 * Drives RefreshList in a browser with touches, mouse events and controller calls, and checks
 * which callbacks run and how the content moves. The tests that pull share one PullState, renewed
 * before each of them: show() hands it to the list as the header's link, the list's engine writes
 * the pull into it, and the assertions read it back. Refreshing, settling and retracting take
 * time, so most outcomes are waited for, and callbacks held open by a promise let a test look at
 * the list while a refresh still runs.
 */
import type { ComponentProps, ReactNode } from 'react'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Finger } from '#sandbox/Finger.ts'
import { PullState } from './PullState.ts'
import { RefreshController } from './RefreshController.ts'
import { RefreshList } from './RefreshList.tsx'

const finger = new Finger()
const wait = (ms: number) => new Promise((over) => setTimeout(over, ms))

let pull: PullState
let modes: string[]

// The state notifies at every frame of a movement, so a mode is noted only when it differs from
// the last one noted. Listening starts before the list renders, which is why the engine's first
// update on mounting puts an 'inactive' at the head of the list.
beforeEach(() => {
  pull = new PullState()
  modes = []
  pull.addListener(() => {
    if (pull.mode !== modes.at(-1)) modes.push(pull.mode)
  })
})

/**
 * Renders a list 600 px high with rows of 50 px and a footer of 100 px. With 40 rows the content
 * is 2100 px and scrolls as far as 1500; with 4 rows it is 300 px and can't scroll at all. The
 * props come last, so a test can replace the header or footer too.
 */
async function show(rows: number, props: ComponentProps<typeof RefreshList>, above: ReactNode = null) {
  const screen = await render(
    <div style={{ height: 600 }}>
      <RefreshList
        header={{ extent: 60, triggerDistance: 70, completeDuration: 50, link: pull }}
        footer={{ extent: 100, build: (mode) => <p>{mode}</p> }}
        {...props}
      >
        {above}
        {[...Array(rows).keys()].map((row) => (
          <button key={row} type="button" style={{ display: 'block', width: '100%', height: 50 }}>
            row {row}
          </button>
        ))}
      </RefreshList>
    </div>,
  )
  // The selector counts on the list's scrolling element being the direct child of the sized
  // wrapper; the first element in it is the one that the engine moves by transform.
  const scroller = screen.container.querySelector<HTMLElement>(':scope > div > div')!
  return { screen, scroller, content: scroller.firstElementChild as HTMLElement }
}

describe('pulling', () => {
  // The two sides of the trigger distance of 70: the engine compares with "at least", so 70 itself
  // refreshes and 69 only slides back.
  test.each([
    [69, 0],
    [70, 1],
  ])('a pull of %i pixels refreshes %i times', async (distance, times) => {
    const onRefresh = vi.fn(async () => {})
    await show(40, { onRefresh })
    await finger.down(100, 200)
    await finger.move(0, distance)
    expect(pull.mode).toBe('drag')
    await finger.up()
    // Both cases end here, 69 by retracting at once and 70 after the whole refresh, so the count
    // below is final.
    await vi.waitFor(() => expect(pull.mode).toBe('inactive'))
    expect(onRefresh).toHaveBeenCalledTimes(times)
  })

  test('the content rests below the header until the refresh is over', async () => {
    // Replaced by the real resolver once the list calls onRefresh; calling it earlier would do
    // nothing and leave the refresh running.
    let answer = () => {}
    const { content } = await show(40, {
      onRefresh: () => new Promise<void>((resolve) => (answer = resolve)),
    })
    await finger.down(100, 200)
    await finger.move(0, 120)
    await finger.up()
    await vi.waitFor(() => expect(pull.mode).toBe('refresh'))
    // Let go at 120, the content glides back to the header's extent of 60, and the mode turns to
    // 'refresh' only after that glide, so the position is settled here. The browser writes the
    // zeros back as 0px.
    expect(content.style.transform).toBe('translate3d(0px, 60px, 0px)')
    answer()
    await vi.waitFor(() => expect(pull.mode).toBe('inactive'))
    expect(content.style.transform).toBe('')
    expect(modes).toEqual(['inactive', 'drag', 'armed', 'refresh', 'refreshed', 'done', 'inactive'])
  })

  test('a finger that scrolls up to the top goes on to pull, and one that turns back scrolls again', async () => {
    const { scroller } = await show(40, { onRefresh: async () => {} })
    scroller.scrollTop = 80
    await finger.down(100, 200)
    // Of these 140 px the first 80 bring the list to its top, which leaves about 60 for the pull.
    await finger.move(0, 140, 14)
    // Of a finger that scrolls the browser tells only now and then.
    await vi.waitFor(async () => {
      await finger.move(0, 1, 1)
      expect(pull.pulledExtent).toBeGreaterThan(30)
    })
    expect(scroller.scrollTop).toBe(0)
    // Turning back has to use up the pull first; only what remains of the 200 px scrolls the list.
    await finger.move(0, -200, 14)
    await vi.waitFor(() => expect(scroller.scrollTop).toBeGreaterThan(50))
    expect(pull.pulledExtent).toBe(0)
    await finger.up()
  })

  test('a pull ends with its own finger, though another stays, which can scroll on', async () => {
    const onRefresh = vi.fn(async () => {})
    const onLoad = vi.fn(async () => {})
    const { content, scroller } = await show(40, { onRefresh, onLoad })
    // Sends a touch event made by hand, which allows several fingers with chosen identifiers. The
    // second argument lists the fingers on the screen, the third those that the event is about, by
    // default the same ones.
    const touch = (type: string, touches: [number, number][], changed = touches) => {
      const [all, own] = [touches, changed].map((points) =>
        points.map(
          ([identifier, clientY]) => new Touch({ identifier, target: content, clientX: 100, clientY }),
        ),
      )
      content.dispatchEvent(new TouchEvent(type, { touches: all, changedTouches: own, bubbles: true }))
    }
    touch('touchstart', [[1, 200]])
    touch('touchmove', [[1, 230]])
    // The palm comes first in the list of touches, so a pull that followed the first touch instead
    // of its own finger would leap from 200 to 500. Followed rightly, finger 1 has gone from 200
    // to 240, at most 40 px and too little to refresh.
    const palm: [number, number] = [0, 500]
    touch('touchstart', [palm, [1, 230]], [palm])
    touch('touchmove', [palm, [1, 240]])
    expect(pull.pulledExtent).toBeLessThan(50)
    touch('touchend', [palm], [[1, 240]])
    await vi.waitFor(() => expect(pull.mode).toBe('inactive'))
    expect([pull.pulledExtent, onRefresh.mock.calls.length]).toEqual([0, 0])

    await wait(300)
    // The remaining touch has to move before the scroll, since a scroll without a gesture doesn't
    // count as an arrival at the end.
    touch('touchmove', [palm])
    scroller.scrollTo({ top: 1e4 })
    await vi.waitFor(() => expect(onLoad).toHaveBeenCalledOnce())
  })

  test('a swipe sideways belongs to what lies in the list', async () => {
    const strip = (
      <div data-testid="strip" style={{ height: 200, overflowX: 'auto' }}>
        <div style={{ width: 2000, height: 100 }} />
      </div>
    )
    const { screen } = await show(40, { onRefresh: async () => {} }, strip)
    // The first move goes 120 px sideways and 10 down, which settles whose gesture it is. The 120
    // px down that follow would otherwise be enough for a refresh.
    await finger.down(300, 80)
    await finger.move(-120, 10)
    await finger.move(0, 120)
    expect(pull.pulledExtent).toBe(0)
    await finger.up()
    await vi.waitFor(() => expect(screen.getByTestId('strip').element().scrollLeft).toBeGreaterThan(50))
  })

  test('a mouse pulls too, without tapping what it held', async () => {
    const onRefresh = vi.fn(async () => {})
    const { screen, scroller } = await show(40, { onRefresh })
    const onClick = vi.fn()
    // Without the exact match, the text would also find rows 20 to 29.
    const row = screen.getByText('row 2', { exact: true }).element() as HTMLElement
    row.addEventListener('click', onClick)
    const at = (type: string, y: number) =>
      row.dispatchEvent(
        new PointerEvent(type, { pointerType: 'mouse', clientX: 100, clientY: y, bubbles: true }),
      )
    at('pointerdown', 120)
    at('pointermove', 60)
    expect(scroller.scrollTop).toBe(60)
    // From 60 to 300 is 240 px down: 60 take the list back to its top, and the other 180 pull it
    // well past the trigger distance.
    at('pointermove', 300)
    at('pointerup', 300)
    // Pointer events made by hand bring no click with them, so the one that a browser would send
    // after the release is sent here.
    row.click()
    expect(onClick).not.toHaveBeenCalled()
    await vi.waitFor(() => expect(onRefresh).toHaveBeenCalledOnce())
  })

  test('a mouse drags a strip along, also one that snaps, without tapping what it held', async () => {
    const onClick = vi.fn()
    const strip = (
      <div data-testid="strip" style={{ display: 'flex', overflowX: 'auto', scrollSnapType: 'x mandatory' }}>
        {[1, 2, 3].map((at) => (
          <button
            key={at}
            type="button"
            style={{ flex: '0 0 100%', height: 100, scrollSnapAlign: 'start' }}
            onClick={onClick}
          >
            star {at}
          </button>
        ))}
      </div>
    )
    const { screen, scroller } = await show(40, {}, strip)
    const star = screen.getByText('star 1')
    // The mouse goes 100 px left and 40 down, so the sideways part wins. The strip has to follow
    // by exactly 100, although mandatory snapping would draw it to the edge of a star.
    await userEvent.dragAndDrop(star, star, {
      sourcePosition: { x: 250, y: 50 },
      targetPosition: { x: 150, y: 90 },
    })
    expect(screen.getByTestId('strip').element().scrollLeft).toBe(100)
    expect(scroller.scrollTop).toBe(0)
    expect(onClick).not.toHaveBeenCalled()
  })

  test('a refresh that throws is reported and ends', async () => {
    // The engine passes the error to reportError, which raises an error event on the window;
    // preventing its default keeps the expected error from counting as an unhandled one.
    const onError = vi.fn((event: ErrorEvent) => event.preventDefault())
    window.addEventListener('error', onError, { once: true })
    const controller = new RefreshController()
    await show(40, { controller, onRefresh: () => Promise.reject(new Error('no harbour')) })
    controller.refresh()
    await vi.waitFor(() => expect(modes.at(-1)).toBe('refreshed'))
    expect(pull.success).toBe(false)
    expect(onError).toHaveBeenCalledOnce()
    await vi.waitFor(() => expect(pull.mode).toBe('inactive'))
  })
})

describe('loading more', () => {
  test('a short list that is left alone loads nothing; each upward drag is one arrival', async () => {
    const onLoad = vi.fn(async () => {})
    await show(4, { onLoad })
    await wait(1000)
    expect(onLoad).not.toHaveBeenCalled()
    // The list is too short to scroll, so the finger's movement is the only sign of an arrival.
    // Each load is over at once, and so doesn't block the one of the next drag.
    for (const times of [1, 2]) {
      await finger.down(100, 400)
      await finger.move(0, -200)
      await finger.up()
      expect(onLoad).toHaveBeenCalledTimes(times)
    }
  })

  test('the end is reached once, and only by the fan', async () => {
    const onLoad = vi.fn(async () => {})
    const { scroller } = await show(40, { onLoad })
    scroller.scrollTo({ top: 1e4 })
    await wait(100)
    expect(onLoad).not.toHaveBeenCalled()
    // The list ends at 1500 and its last 100 px count as the end, so 1300 lies just outside and
    // the drag of 300 px crosses the border. The further 100 px of the same drag must not count as
    // a second arrival.
    scroller.scrollTo({ top: 1300 })
    await wait(300)
    await finger.down(100, 500)
    await finger.move(0, -300, 20)
    expect(onLoad).toHaveBeenCalledOnce()
    await finger.move(0, -100, 10)
    await finger.up()
    expect(onLoad).toHaveBeenCalledOnce()
  })

  test('a tap on the foot loads more, for who scrolls without a finger', async () => {
    const onLoad = vi.fn(async () => {})
    const { screen } = await show(40, { onLoad })
    // The footer shows its load mode as text, so 'inactive' finds it. The click asks the engine
    // for a load directly, without any gesture.
    await screen.getByText('inactive').click()
    expect(onLoad).toHaveBeenCalledOnce()
  })

  test('after "no more" nothing loads until the load state is reset', async () => {
    const controller = new RefreshController()
    // Says "no more" while the callback still runs. That answer ends the load, and the callback's
    // own ending afterwards can't overrule it.
    const onLoad = vi.fn(async () => controller.finishLoad({ noMore: true }))
    await show(4, { controller, onLoad })
    const dragUp = async () => {
      await finger.down(100, 400)
      await finger.move(0, -100)
      await finger.up()
    }
    await dragUp()
    await dragUp()
    expect(onLoad).toHaveBeenCalledOnce()
    controller.resetLoadState()
    await dragUp()
    expect(onLoad).toHaveBeenCalledTimes(2)
  })

  test('an arrival during a refresh waits for its end', async () => {
    let answer = () => {}
    const controller = new RefreshController()
    const onLoad = vi.fn(async () => {})
    await show(4, { controller, onLoad, onRefresh: () => new Promise<void>((resolve) => (answer = resolve)) })
    controller.refresh()
    await finger.down(100, 400)
    await finger.move(0, -100)
    await finger.up()
    // The engine has only noted the arrival. When the refresh ends it loads if the list is still
    // at its end, as a list this short is.
    expect(onLoad).not.toHaveBeenCalled()
    answer()
    await vi.waitFor(() => expect(onLoad).toHaveBeenCalledOnce())
  })
})

test('the first refresh runs once, behind a view of its own that fills the list', async () => {
  let answer = () => {}
  const onRefresh = vi.fn(() => new Promise<void>((resolve) => (answer = resolve)))
  const screen = await render(
    <div style={{ height: 600 }}>
      <RefreshList
        onRefresh={onRefresh}
        firstRefresh
        firstRefreshView={<div style={{ height: '100%' }}>on its way</div>}
      >
        <p>there</p>
      </RefreshList>
    </div>,
  )
  // The view's height of 100% reaches 600 only if the content element fills the scroller while the
  // view stands alone.
  expect(screen.getByText('on its way').element().clientHeight).toBe(600)
  expect(screen.getByText('there').query()).toBeNull()
  answer()
  await expect.element(screen.getByText('there')).toBeVisible()
  expect(onRefresh).toHaveBeenCalledOnce()
})
