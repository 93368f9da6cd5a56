/*
 * Drives ItemList together with a real ListState in a browser, with a stubbed request in the
 * server's place. Most tests build a list through `listOf`, call `refresh()` themselves because a
 * ListState doesn't load on its own, and then scroll, swipe, tap or log in. They check three sides
 * of the same event: the text on screen, the items held by the list, and the pages the stub was
 * asked for. Answers are often held back in a variable, so that a test decides what happens
 * between a request and its answer.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType } from '#login'
import { Finger } from '#sandbox/Finger.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { ItemList } from './ItemList.tsx'
import { ListState } from './ListState.ts'
import { pagedList } from './pagedList.ts'

interface Boat {
  id: number
}
/**
 * Stands for the server. An array is a good answer, even an empty one; null is a failed one, and a
 * rejected promise is a request that threw.
 */
type Ask = (page: number) => Promise<Boat[] | null>

/**
 * Ids run on from `from`: `boats(4, 3)` has the ids 4, 5 and 6. Each call makes new objects, so
 * without a `keyOf` the same id from two answers counts as two different items.
 */
const boats = (from: number, count: number) => [...Array(count).keys()].map((at): Boat => ({ id: from + at }))

type Options = { untilEmpty?: boolean; showsEmptyList?: boolean; keyOf?: (boat: Boat) => number }

const listOf = (ask: Ask, options: Options = {}) =>
  new ListState(
    pagedList(
      async (page) => {
        // Only null fails. An empty array still succeeds, which is what keeps an empty list apart
        // from a failed one.
        const data = await ask(page)
        return new HttpResult({ data, success: data !== null })
      },
      (data) => data,
      options,
    ),
  )

const idsOf = ({ items }: { items: readonly Boat[] }) => items.map(({ id }) => id)

/** Whether a card stands in the middle of the screen, at most a gap away. */
const isCovered = (x: number) =>
  [400, 410].some((y) => /^船 \d+$/.test(document.elementFromPoint(x, y)?.textContent ?? ''))

const even = () => 240
/**
 * Odd ids are 40 taller than even ones, so neighbours never share a height and no position can be
 * had by multiplying one height.
 */
const uneven = ({ id }: Boat) => (id % 2 ? 264 : 224)

test.for([
  ['a column', uneven, {}],
  ['a grid', even, { columns: 3, gap: 4 }],
  ['staggered columns', uneven, { staggered: uneven, gap: 8 }],
] as const)('a thousand cards in %s', async ([, heightOf, look]) => {
  // Page 1 brings the ids 0 to 999 at once, page 2 the ids 1000 to 1009, so the later `loadMore()`
  // must end at 1010.
  const list = listOf(async (page) => boats(page === 1 ? 0 : 1000, page === 1 ? 1000 : 10))
  await list.refresh()
  const draw = vi.fn((boat: Boat) => <div style={{ height: heightOf(boat) }}>船 {boat.id}</div>)
  const screen = await render(
    <div style={{ height: 800 }}>
      <ItemList list={list} item={draw} above={<div style={{ height: 3000 }} />} {...look} />
    </div>,
  )
  // The block above the cards is 3000 high, so the first stop is where the cards begin. Steps of
  // 900 are longer than the frame of 800: each of the ten stops, 3000 to 11100, shows cards that
  // were out of view before.
  for (let offset = 3000; offset < 12_000; offset += 900) {
    // The jump is repeated along with the checks, as the offset has to hold and the cards have to
    // be drawn before a stop counts.
    await vi.waitFor(() => {
      list.scrollController.jumpTo(offset)
      expect(list.scrollController.offset).toBe(offset)
      expect(isCovered(100) && isCovered(290)).toBe(true)
    })
    // However far down, at most 30 of the thousand cards may be in the document; the rest must not
    // be drawn.
    expect(screen.getByText(/^船 \d+$/).elements().length).toBeLessThanOrEqual(30)
  }
  const shown = new Set(
    screen
      .getByText(/^船 \d+$/)
      .elements()
      .map(({ textContent }) => textContent),
  )
  // Forgets the draws made while scrolling, so that only those caused by `loadMore()` are counted
  // below.
  draw.mockClear()
  await list.loadMore()
  // That nothing is drawn can't be waited for, so a late redraw gets 100 ms to show itself.
  await new Promise((over) => setTimeout(over, 100))
  expect(list.items).toHaveLength(1010)
  // Cards already on screen must not be drawn again when a page is appended. This rests on
  // `loadMore()` making a new array that carries the old item objects over unchanged.
  expect(draw.mock.calls.filter(([{ id }]) => shown.has(`船 ${id}`))).toEqual([])
})

test('cards take taps also while they scroll', async () => {
  const list = listOf(async () => boats(0, 10))
  await list.refresh()
  await render(
    <div style={{ height: 800 }}>
      <ItemList list={list} item={(boat) => <div style={{ height: 240 }}>船 {boat.id}</div>} />
    </div>,
  )
  await vi.waitFor(() => expect(isCovered(100)).toBe(true))
  for (let offset = 0; offset < 200; offset += 20) {
    list.scrollController.jumpTo(offset)
    await new Promise(requestAnimationFrame)
    // `elementFromPoint` passes over elements that take no pointer events. The check one frame
    // after each jump therefore fails if the cards are switched off for taps during a scroll, not
    // only if they are missing.
    expect(isCovered(100)).toBe(true)
  }
})

// Ten items are a full page, so more may follow; nine are a short one and end the list; none shows
// the `empty` element.
test.each([
  [10, '内容加载中…'],
  [9, '已经滑到底部了'],
  [0, '没有船'],
])('page 1 with %i items shows %s, and asks once', async (count, text) => {
  const ask = vi.fn(async (page: number) => boats(page, count))
  const list = listOf(ask)
  const screen = await render(
    <ItemList list={list} item={({ id }) => <p>船 {id}</p>} empty={<p>没有船</p>} />,
  )
  await list.refresh()
  await expect.element(screen.getByText(text)).toBeInTheDocument()
  // A full page must not fetch page 2 by itself; that takes an arrival at the end.
  expect(ask).toHaveBeenCalledOnce()
})

test('a page that fails leaves the list, and the next arrival asks for it again', async () => {
  let isDown = true
  // While `isDown` holds, only page 2 fails. Page 1 has the ids 10 to 19, page 2 the ids 20 to 29.
  const ask = vi.fn(async (page: number) => (page === 2 && isDown ? null : boats(page * 10, 10)))
  const list = listOf(ask)
  const screen = await render(
    <div style={{ height: 600 }}>
      <ItemList list={list} item={({ id }) => <div style={{ height: 50 }}>船 {id}</div>} />
    </div>,
  )
  await list.refresh()
  const finger = new Finger()
  const swipeUp = async () => {
    list.scrollController.jumpTo(1e5)
    await finger.down(100, 560)
    await finger.move(0, -60)
    await finger.up()
  }
  await swipeUp()
  await expect.element(screen.getByText('加载失败，上滑重试')).toBeInTheDocument()
  expect(list.items).toHaveLength(10)
  isDown = false
  await swipeUp()
  await vi.waitFor(() => expect(list.items).toHaveLength(20))
  // Page 2 is asked for twice: a failed page doesn't count as had, so the next arrival neither
  // skips it nor goes back to page 1.
  expect(ask.mock.calls).toEqual([[1], [2], [2]])
})

test('an answer that comes after the page has gone finds nobody', async () => {
  let answer = (_: Boat[]) => {}
  // Keeps the `resolve` of the request, so the answer can be given after the list is disposed.
  const list = listOf(() => new Promise<Boat[]>((resolve) => (answer = resolve)))
  const load = list.refresh()
  list.dispose()
  answer(boats(1, 10))
  // The load still has to settle after the dispose, or whoever awaits it would hang. The answer
  // itself is dropped, as ListState ignores results once it is disposed.
  await load
  expect([list.items, list.isEmpty]).toEqual([[], true])
})

test('a request that throws shows the failure', async () => {
  const list = listOf(() => Promise.reject(new Error('no harbour')))
  const screen = await render(<ItemList list={list} item={({ id }) => id} />)
  await list.refresh()
  await expect.element(screen.getByRole('button', { name: '重试' })).toBeVisible()
  // A load that threw must also end the loading state, since the holder shows the loading widget
  // instead of the retry button for as long as that lasts.
  expect(list.getModel().isLoading).toBe(false)
})

test('a refresh while page 3 is on its way: every item stands once, and page 2 comes next', async () => {
  const asked: number[] = []
  let answerPage3 = (_: Boat[]) => {}
  const list = listOf(
    (page) => {
      asked.push(page)
      if (page === 3) return new Promise((resolve) => (answerPage3 = resolve))
      // Page 2 is short with four items. With `untilEmpty` that doesn't end the list, so the swipe
      // below still asks for page 3.
      return Promise.resolve(boats(page * 10, page === 2 ? 4 : 10))
    },
    { untilEmpty: true },
  )
  const screen = await render(
    <div style={{ height: 600 }}>
      <ItemList list={list} item={({ id }) => <div style={{ height: 50 }}>船 {id}</div>} />
    </div>,
  )
  await list.refresh()
  await list.loadMore()
  const finger = new Finger()
  // Fourteen cards of 50 make 700 in a frame of 600, so the jump to the end comes before the drag
  // of 60.
  const swipeToEnd = async () => {
    list.scrollController.jumpTo(1e5)
    await finger.down(100, 500)
    await finger.move(0, -60)
    await finger.up()
  }
  await swipeToEnd()
  await vi.waitFor(() => expect(asked).toEqual([1, 2, 3]))
  await list.refresh()
  // The refresh has overtaken this request. If its answer were still taken, the ids 30 to 39 would
  // stand right after page 1.
  answerPage3(boats(30, 10))
  await expect.element(screen.getByText('船 10', { exact: true })).toBeInTheDocument()
  expect(idsOf(list)).toEqual(idsOf({ items: boats(10, 10) }))

  await swipeToEnd()
  await vi.waitFor(() => expect(list.items.length).toBe(14))
  // After the refresh the count begins anew: the next arrival asks for page 2, not for page 3 or
  // 4, and 10 + 4 items stand there.
  expect(asked).toEqual([1, 2, 3, 1, 2])
})

test('who reads on while others write gets nothing twice, and passes over pages that are there already', async () => {
  let harbour = boats(0, 30)
  const ask = vi.fn(async (page: number) => harbour.slice((page - 1) * 10, page * 10))
  const list = listOf(ask, { keyOf: ({ id }) => id })
  await list.refresh()
  await list.loadMore()
  // Thirteen new boats in front push the others back. Page 3 now holds the ids 7 to 16, all known
  // already, so `loadMore()` goes straight on to page 4 with 17 to 26, of which 20 to 26 are new.
  // That makes 27 items from a single call.
  harbour = [...boats(100, 13), ...harbour]
  await list.loadMore()
  expect(idsOf(list)).toEqual(idsOf({ items: boats(0, 27) }))
  expect(ask.mock.calls).toEqual([[1], [2], [3], [4]])

  // A server that says the same for ever is not asked for ever.
  ask.mockImplementation(async () => boats(0, 10))
  // Page after page brings only known ids. `loadMore()` gives up after ten of them, and the items
  // stay as they were.
  await list.loadMore()
  expect(list.items).toHaveLength(27)
})

test('a list that pages until one is empty keeps what it has when a load fails', async () => {
  // The stub reads this record anew at each request, so changing an entry changes the next answer
  // for that page.
  const pages: Record<number, Boat[] | null> = { 1: null, 2: boats(2, 1), 3: [] }
  const list = listOf(async (page) => pages[page], { untilEmpty: true })
  const screen = await render(
    <ItemList list={list} item={({ id }) => <p>船 {id}</p>} empty={<p>没有船</p>} />,
  )
  const retry = screen.getByRole('button', { name: '重试' })

  await list.refresh()
  pages[1] = boats(1, 1)
  await retry.click()
  // A short first page is no promise of more: the next one is asked for at once.
  await vi.waitFor(() => expect(idsOf(list)).toEqual([1, 2]))
  pages[1] = null
  await list.refresh()
  await expect.element(screen.getByText('服务器开小差了，请稍后重试')).toBeInTheDocument()
  // The failed refresh leaves both items and the end still open. The retry button belongs to a
  // list with nothing to show, so here a toast and the footer tell of the failure.
  expect([idsOf(list), retry.query(), list.noMore]).toEqual([[1, 2], null, false])
  await expect.element(screen.getByText('加载失败，上滑重试')).toBeInTheDocument()

  // Page 3 is empty, and only that ends a list with `untilEmpty`.
  await list.loadMore()
  expect([idsOf(list), list.noMore]).toEqual([[1, 2], true])
  pages[3] = boats(3, 1)
  // Once the end is known, nothing more is fetched: the boat now on page 3 stays unseen until the
  // list begins anew.
  await list.loadMore()
  expect(idsOf(list)).toEqual([1, 2])
  pages[1] = []
  await list.refresh()
  await expect.element(screen.getByText('没有船')).toBeVisible()
})

test('nobody who closed the login is told that a list failed', async () => {
  const toast = vi.spyOn(KToast, 'show')
  const refused = (code: number) => new HttpResult<Boat[]>({ code })
  const request = vi.fn(async () => new HttpResult({ data: boats(0, 10), success: true }))
  const list = new ListState(pagedList(request, (data) => data, { untilEmpty: true }))
  await list.refresh()
  // The three are arrow functions held in fields, so they can be called without the list in front.
  // Each gets its own refusal, queued right before the call.
  for (const load of [list.refresh, list.loadMore, list.reload]) {
    request.mockResolvedValueOnce(refused(60000))
    await load()
  }
  request.mockResolvedValueOnce(refused(-1))
  await list.refresh()
  const told = toast.mock.calls.flatMap(([text]) => text ?? [])
  // All toasts of the four failed loads are gathered, so the single text shows that code 60000
  // stayed silent three times and that -1 spoke once.
  expect(told).toEqual(['服务器开小差了，请稍后重试'])
  expect(list.items).toHaveLength(10)
})

// In the second case nothing on the list is touched. ListState listens to `Login.fanChange` and
// reloads by itself when a fan has logged in.
test.each([
  ['offers it again', () => page.getByRole('button', { name: '去登录' }).click()],
  ['comes with the login that another request asked for', () => logIn()],
])('a list behind a login that the fan closed %s', async (_, act) => {
  const request = vi.fn(async () => new HttpResult({ data: boats(0, 10), success: true }))
  request.mockResolvedValueOnce(new HttpResult<Boat[]>({ code: 60000 }))
  const list = new ListState(pagedList(request, (data) => data))
  await render(<ItemList list={list} item={({ id }) => <p>{id}</p>} />)
  await list.refresh()
  await expect.element(page.getByText('登录后就能看到啦')).toBeVisible()
  await act()
  await vi.waitFor(() => expect(list.items).toHaveLength(10))
})

test('a list whose login ended with another request is asked for once more', async () => {
  const token = vi.spyOn(LoginHelper, 'token', 'get').mockReturnValue('expired')
  // The token changes while the first request runs. The second is sent with 'new' and finds it
  // unchanged afterwards, so there is no third, and the closed login becomes the list's failure.
  const request = vi.fn(async () => {
    token.mockReturnValue('new')
    return new HttpResult<Boat[]>({ code: 60000 })
  })
  const list = new ListState(pagedList(request, (data) => data))
  await list.refresh()
  expect([request.mock.calls.length, list.failure?.isLoginClosed]).toEqual([2, true])
})

test('a list that the phone’s own login holds up waits for it', async () => {
  const request = vi.fn(async () => new HttpResult({ data: boats(0, 10), success: true }))
  request.mockResolvedValueOnce(new HttpResult<Boat[]>({ code: 60000 }))
  const list = new ListState(pagedList(request, (data) => data))
  // Set up before the logout, so that the device login can't be through before the list has been
  // refused and drawn.
  const letGo = await world.hold('/login/api/auth/v2/login/device', { times: 1 })
  LoginHelper.logout()
  await list.refresh()
  await render(<ItemList list={list} item={({ id }) => <p>{id}</p>} />)
  // While that login is still on its way, the fan isn't asked to log in; once it is let go, the
  // list fills without a tap.
  expect(page.getByRole('button', { name: '去登录' }).elements()).toEqual([])
  await letGo()
  await vi.waitFor(() => expect(list.items).toHaveLength(10))
})

test('a list keeps its place when a guest logs in, and shows nothing of an account to the next fan', async () => {
  let from = 0
  const ask = vi.fn(async () => boats(from, 10))
  const list = listOf(ask)
  // Null stands for an empty list, which tells cleared items apart from the id 0.
  const first = () => list.items[0]?.id ?? null
  await logIn(LoginType.device)
  await list.refresh()
  from = 10
  // Until the new answer is there.
  let answer = (_: Boat[]) => {}
  ask.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)))
  await logIn(LoginType.qq)
  // What a guest has seen stays until the new answer comes, so the list doesn't flash empty on
  // login.
  expect(first()).toBe(0)
  answer(boats(from, 10))
  await vi.waitFor(() => expect(first()).toBe(10))

  ask.mockRejectedValueOnce(new Error('no network'))
  await logIn(LoginType.weChat)
  // The items of the account before are dropped at the change of fan, not when the answer comes. A
  // failed reload therefore leaves nothing, rather than the other fan's boats.
  await vi.waitFor(() => expect([list.success, first()]).toEqual([false, null]))
  await list.refresh()
  from = 20
  LoginHelper.logout()
  // Without a fan ListState changes nothing, so the items outlast the logout itself and go when
  // the next fan is there.
  expect(first()).toBe(10)
  await vi.waitFor(() => expect(first()).toBe(20))
})

test('where there is always something to show, an empty answer can be asked for again', async () => {
  const ask = vi.fn(async () => boats(7, 1))
  ask.mockResolvedValueOnce([])
  const list = listOf(ask)
  // No `empty` is given, so the holder treats an empty success like a failure and offers the
  // retry.
  const screen = await render(<ItemList list={list} item={({ id }) => <p>船 {id}</p>} />)
  await list.refresh()
  await screen.getByRole('button', { name: '重试' }).click()
  await expect.element(screen.getByText('船 7')).toBeVisible()
})

test('what stands above the cards also stands above an empty list that is shown', async () => {
  let pages = 2
  // `showsEmptyList` keeps `isEmpty` false when page 1 has no items, so ItemList still takes the
  // branch that draws `above`.
  const list = listOf(async (page) => boats(page, page <= pages ? 1 : 0), {
    untilEmpty: true,
    showsEmptyList: true,
  })
  const screen = await render(<ItemList list={list} item={({ id }) => `船 ${id}`} above={<h1>码头</h1>} />)
  await list.refresh()
  await list.loadMore()
  await expect.element(screen.getByText('船 2')).toBeInTheDocument()
  pages = 0
  await list.refresh()
  await vi.waitFor(() => expect(screen.getByText('船 2').query()).toBeNull())
  await expect.element(screen.getByRole('heading')).toBeVisible()
})

test('a header stays through all that befalls its list', async () => {
  let answer = (_: Boat[] | null) => {}
  const list = listOf(() => new Promise((resolve) => (answer = resolve)))
  const screen = await render(
    <div style={{ height: 600 }}>
      <ItemList list={list} item={({ id }) => <p>船 {id}</p>} header={<h1>码头</h1>} empty={<p>没有船</p>} />
    </div>,
  )
  const header = screen.getByRole('heading').element()
  // The boat comes last on purpose. The holder, with its loading and failure states, stands only
  // while the list is empty, so the first two outcomes must leave it so.
  const outcomes = [
    [null, '重试'],
    [[], '没有船'],
    [boats(7, 1), '船 7'],
  ] as const
  for (const [boatsOrNot, shown] of outcomes) {
    const load = list.refresh()
    // Waiting for the loading state before answering makes sure that the header has lived through
    // it too.
    await expect.element(screen.getByRole('status')).toBeVisible()
    answer(boatsOrNot as Boat[] | null)
    await load
    await expect.element(screen.getByText(shown, { exact: true })).toBeVisible()
  }
  // Compares the very element, not its text: a header that was taken down and built again would
  // fail.
  expect(screen.getByRole('heading').element()).toBe(header)
})
