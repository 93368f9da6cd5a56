/*
 * Drives a refreshing list with a simulated finger and checks the words in its header and footer.
 * The callbacks' `LoadRet` answers decide what the footer says and whether another swipe loads
 * again.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Finger } from '#sandbox/Finger.ts'
import { DragRefreshWidget } from './DragRefreshWidget.tsx'
import { LoadRet } from './LoadRet.ts'

const finger = new Finger()
/**
 * `props` is spread last, so a test can replace the slivers too.
 */
const page = (props: Parameters<typeof DragRefreshWidget>[0]) => (
  <div style={{ height: 600 }}>
    <DragRefreshWidget slivers={<p>港口</p>} {...props} />
  </div>
)

test('the header says what happens next, is busy, and tells for 700 ms that it is over', async () => {
  // Does nothing until the refresh begins; then the promise puts its own `resolve` here, and the
  // test decides when the refresh ends.
  let answer = (_: LoadRet) => {}
  const screen = await render(
    page({ refreshCallback: () => new Promise<LoadRet>((resolve) => (answer = resolve)) }),
  )
  const header = screen.container.querySelector('[data-pulled]')!
  await finger.down(100, 200)
  // The trigger distance is 70 without a status bar: 69 falls one short, and the next pixel
  // reaches it because the comparison is `>=`.
  await finger.move(0, 69)
  expect(header.textContent).toBe('下拉刷新')
  await finger.move(0, 1, 1)
  expect(header.textContent).toBe('释放刷新')
  await finger.up()
  await vi.waitFor(() => expect(header.textContent).toBe('内容加载中…'))
  const start = performance.now()
  // The header says "finished" for a failure too; `success` changes the footer's words.
  answer(new LoadRet({ success: false }))
  await vi.waitFor(() => expect(header.textContent).toBe('刷新完成'))
  await vi.waitFor(() => expect(header.textContent).toBe('下拉刷新'))
  expect(performance.now() - start).toBeGreaterThan(700)
})

test('a list that could not be loaded says so at its end, where a swipe tries again', async () => {
  const loadMoreCallback = vi.fn(async () => new LoadRet())
  const refreshCallback = async () => new LoadRet({ success: false })
  const screen = await render(page({ isFirstRefresh: true, refreshCallback, loadMoreCallback }))
  const failure = screen.getByText('加载失败，上滑重试')
  await expect.element(failure).toBeVisible()
  await finger.down(100, 300)
  await finger.move(0, -80)
  await finger.up()
  // The retry answers with the defaults of `LoadRet`, and that success replaces the stored
  // failure.
  await expect.element(failure).not.toBeInTheDocument()
  expect(loadMoreCallback).toHaveBeenCalledOnce()
})

test('after the last page nothing loads until the next refresh', async () => {
  const loadMoreCallback = vi.fn(async () => new LoadRet({ hasMore: false }))
  const screen = await render(page({ loadMoreCallback, refreshCallback: async () => new LoadRet() }))
  const drag = async (distance: number) => {
    await finger.down(100, 300)
    await finger.move(0, distance)
    await finger.up()
  }
  await drag(-80)
  await expect.element(screen.getByText('已经滑到底部了')).toBeVisible()
  await drag(-80)
  expect(loadMoreCallback).toHaveBeenCalledOnce()
  // Pulls beyond 70, so the list refreshes; the answer's default `hasMore` lifts the rest.
  await drag(100)
  await expect.element(screen.getByText('已经滑到底部了')).not.toBeInTheDocument()
  await drag(-80)
  expect(loadMoreCallback).toHaveBeenCalledTimes(2)
})
