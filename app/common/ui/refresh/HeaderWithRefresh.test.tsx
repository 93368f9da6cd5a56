/*
 * Puts the shrinking header into a real scrolling list and measures its layers while the list is
 * scrolled, pulled and focused. One `PullState` joins the two: the list writes the pull into it
 * and the header reads it. The last cases count how often the status bar is told to change.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { PullState, RefreshList } from '#platform'
import { Finger } from '#sandbox/Finger.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { HeaderBar, HeaderFoot, HeaderPicture, HeaderWithRefresh } from './HeaderWithRefresh.tsx'

/**
 * The collapsed bar is 44 + 20 = 64 high, so the default header has 200 − 64 = 136 pixels to
 * shrink.
 */
async function show({ expandedHeight = 200 } = {}) {
  const link = new PullState()
  const screen = await render(
    <div style={{ height: 600 }}>
      <RefreshList
        header={{ extent: 70, triggerDistance: 70, completeDuration: 500, floating: true, link }}
        onRefresh={async () => {}}
      >
        <HeaderWithRefresh
          linkNotifier={link}
          barHeight={44}
          topPadding={20}
          expandedHeight={expandedHeight}
          isUseColorLoading={false}
          contentDelegate={{
            build: () => (
              <>
                <HeaderPicture>
                  <div data-testid="picture" style={{ height: '100%' }} />
                </HeaderPicture>
                <HeaderFoot>
                  <div data-testid="foot" style={{ height: 20 }} />
                </HeaderFoot>
                <HeaderBar>
                  <div data-testid="bar" style={{ height: '100%' }} />
                </HeaderBar>
              </>
            ),
          }}
        />
        <button type="button" style={{ height: 50 }}>
          灯塔
        </button>
        <div style={{ height: 2000 }} />
      </RefreshList>
    </div>,
  )
  // Measures anew on each call, since scrolling and pulling move the boxes.
  const box = (part: string) => screen.getByTestId(part).element().getBoundingClientRect()
  // The list's own scrolling element, directly inside the box of 600 pixels.
  const scroller = screen.container.querySelector<HTMLElement>(':scope > div > div')!
  return { link, box, scroller }
}

test('shrinks to its bar, which stays, and grows with the pull', async () => {
  const { link, box, scroller } = await show()
  scroller.scrollTop = 60
  expect(box('bar').top).toBe(0)
  expect(box('picture').top).toBe(0)
  // 200 − 60 = 140, and the foot is expected to reach half a pixel beyond the header's edge.
  expect(box('foot').bottom).toBeCloseTo(140.5)
  scroller.scrollTop = 900
  expect(box('bar').top).toBe(0)
  expect(box('bar').height).toBe(64)
  expect(box('foot').bottom).toBeCloseTo(64.5)

  scroller.scrollTop = 0
  const finger = new Finger()
  await finger.down(100, 300)
  await finger.move(0, 100)
  // Later positions are reckoned from the extent the list reports, not from the finger's 100
  // pixels, as the two may differ.
  const pulled = link.pulledExtent
  expect(pulled).toBeGreaterThan(90)
  expect(box('bar').top).toBeCloseTo(0)
  expect(box('picture').top).toBeCloseTo(0)
  expect(box('picture').bottom).toBeCloseTo(200 + pulled)
  expect(box('foot').bottom).toBeCloseTo(200.5 + pulled)

  await finger.up()
  await vi.waitFor(() => expect(link.mode).toBe('refreshed'))
  // The header keeps its full pull while the end of the refresh is shown, and is back at 200 once
  // the mode is 'inactive'.
  expect(link.pulledExtent).toBe(pulled)
  await vi.waitFor(() => expect(link.mode).toBe('inactive'))
  expect(box('foot').bottom).toBeCloseTo(200.5)
})

test('what gets the focus under the bar comes out', async () => {
  const { box, scroller } = await show()
  // The button starts at 200, below the header, so it now lies at 200 − 170 = 30, behind the bar
  // that ends at 64. The header's scroll padding must bring it out on focus.
  scroller.scrollTop = 170
  const row = scroller.querySelector('button')!
  expect(row.getBoundingClientRect().top).toBe(30)
  row.focus()
  expect(row.getBoundingClientRect().top).toBeGreaterThanOrEqual(box('bar').bottom)
})

// An expanded height of 64 equals the collapsed one, so there is no picture to cover and no call
// is expected.
test.each([
  ['changes its signs once the bar covers the picture, and back', 200, [['dark'], ['light']]],
  ['keeps its signs above a bar without a picture', 64, []],
])('the status bar %s', async (_, expandedHeight, calls) => {
  const apply = vi.spyOn(ScreenUtil, 'setSystemUIOverlayStyle')
  const { scroller } = await show({ expandedHeight })
  // Scroll events come at most once per frame; without the wait several offsets would melt into
  // one event.
  const frame = () => new Promise((over) => setTimeout(over, 50))
  // 50 doesn't count as covered yet, 51 does. 300 and the second 51 change nothing, so the way
  // there and back gives one 'dark' and one 'light'.
  for (const offset of [50, 51, 300, 51, 50, 0]) {
    scroller.scrollTop = offset
    await frame()
  }
  expect(apply.mock.calls).toEqual(calls)
  apply.mockRestore()
})
