/*
 * Tests RefreshLayout with a BaseRefreshLoadState whose data is a bare count of items.
 * `createState` joins the state to a CountModel and sums the counts in `shown`; `show` also
 * renders it, with content that reads the sum whenever it is built.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Finger } from '#sandbox/Finger.ts'
import { BaseModel, type BindModelView } from './BaseModel.ts'
import { BaseRefreshLoadState } from './BaseRefreshLoadState.ts'
import { RefreshLayout } from './RefreshLayout.tsx'

/** Answers so many items, or a failure for null. */
type Ask = (page: number, size: number | null) => Promise<number | null>

class CountModel extends BaseModel<number | null> {
  readonly #ask: Ask

  constructor(view: BindModelView<number | null>, ask: Ask) {
    super(view)
    this.#ask = ask
  }

  /**
   * These fields are set only once `super()` has returned, so the base constructor can't use them.
   */
  protected onLoadData = (page: number, size: number | null) => this.#ask(page, size)
  protected isDataLoadFailed = (count: number | null) => count === null
  protected isDataEmpty = (count: number | null) => count === 0
  /**
   * Nine of ten is a short page and ends the list; ten of ten may have more behind it.
   */
  protected isDataNotFullPage = (count: number | null, size: number) => (count ?? 0) < size
}

function createState(ask: Ask) {
  const shown = { count: 0 }
  const state = new BaseRefreshLoadState<number | null>({
    onCreateModel: (view) => new CountModel(view, ask),
    onDataLoaded: (count) => {
      shown.count = count ?? 0
    },
    onLoadedMoreData: (count) => {
      shown.count += count ?? 0
    },
  })
  return { state, shown }
}

async function show(ask: Ask) {
  const { state, shown } = createState(ask)
  const screen = await render(
    <div style={{ height: 600 }}>
      <RefreshLayout
        state={state}
        getEmptyWidget={() => <p>空空的</p>}
        buildRefreshContent={() => <div style={{ height: shown.count * 50 }}>{shown.count} 条</div>}
      />
    </div>,
  )
  return { state, screen }
}

test.each([
  [10, '内容加载中…'],
  [9, '已经滑到底部了'],
  [0, '空空的'],
])('page 1 with %i items shows %s, and asks once', async (count, text) => {
  const ask = vi.fn(async () => count)
  const { state, screen } = await show(ask)
  // Loaded straight through the model, without a size, so `ask` gets null; by way of
  // `state.refresh()` it gets 10.
  await state.getModel().load()
  await expect.element(screen.getByText(text)).toBeInTheDocument()
  expect(ask.mock.calls).toEqual([[1, null]])
})

test('a page that fails replaces the list, and the retry begins at page 1', async () => {
  const ask = vi.fn<Ask>(async (page) => (page === 3 ? null : 10))
  const { state, screen } = await show(ask)
  await state.refresh()
  const finger = new Finger()
  const swipeUp = async (distance: number) => {
    await finger.down(100, 560)
    await finger.move(0, -distance, 20)
    await finger.up()
  }
  // Ten items are 500 high and fit the frame of 600, so a short drag arrives at the end. Twenty
  // are 1000 high with 400 to scroll, hence the 500 below.
  await swipeUp(60)
  await expect.element(screen.getByText('20 条')).toBeInTheDocument()
  await swipeUp(500)
  await screen.getByRole('button', { name: '重试' }).click()
  await expect.element(screen.getByText('10 条')).toBeVisible()
  // Unlike ItemList, a failed page 3 gives way to the retry view, and the retry starts over with
  // page 1.
  expect(ask.mock.calls).toEqual([
    [1, 10],
    [2, 10],
    [3, 10],
    [1, 10],
  ])
})

test('a second load is dropped while one runs, and a late answer finds nobody', async () => {
  let answer = (_: number) => {}
  const ask = vi.fn(() => new Promise<number>((resolve) => (answer = resolve)))
  const { state, shown } = createState(ask)
  // Both calls are made before any answer. The second asks for nothing, but its promise must
  // settle as well.
  const loads = [state.refresh(), state.loadMore()]
  expect(ask).toHaveBeenCalledOnce()
  state.dispose()
  answer(10)
  await Promise.all(loads)
  // The answer came after the dispose, so `onDataLoaded` was not called.
  expect(shown.count).toBe(0)
  expect(state.isEmpty).toBe(true)
})

test('a data source that throws shows the failure', async () => {
  const { state, screen } = await show(() => Promise.reject(new Error('no harbour')))
  await state.refresh()
  await expect.element(screen.getByRole('button', { name: '重试' })).toBeVisible()
  // A rejected request must also end the loading, just as a failed answer does.
  expect(state.getModel().isLoading).toBe(false)
})
