/*
 * Plays random lives of a ListState against a server of its own and checks after each step that
 * the list keeps its rules. `createLife` builds the list and records every request, which stays
 * open until the test answers it; `play` draws refreshes, further pages, reloads, changes of fan
 * and answers from a seeded dice. At the end a server that answers everything must bring the list
 * to a known state. The variable `fan` is shared by the login spies and the server, so lives have
 * to run one after another.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { Login } from '#login'
import { ListState } from './ListState.ts'
import { pagedList } from './pagedList.ts'

interface Boat {
  /**
   * Counted from 0 in the server's own order, so a list without gaps or repeats reads 0, 1, 2 and
   * so on.
   */
  place: number
  /** Whose server's answer it was in, as no request is answered for a fan who has gone. */
  fan: number | null
  /**
   * Index into `requests`, which is also the order of asking. It tells which load an item came
   * from.
   */
  request: number
}

interface Request {
  page: number
  /**
   * Null once it has been answered; until then the request is open.
   */
  answer: ((result: HttpResult<Boat[]>) => void) | null
}

const guest = 1
/** Nobody, a guest and two fans with accounts. */
const fans = [null, guest, 2, 3]
let fan: number | null = guest

/** Lets everything happen that waits for no answer. */
async function settle(): Promise<void> {
  // Thirty turns of the microtask queue let chains of promises run out without a timer. A longer
  // chain would need more turns.
  for (let turn = 0; turn < 30; turn++) await null
}

/** The same numbers for the same seed. */
function diceOf(seed: number): (sides: number) => number {
  let state = seed
  return (sides) => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)
    // `>>> 0` makes the number unsigned before the remainder is taken, so the result lies between
    // 0 and `sides - 1`.
    return ((mixed ^ (mixed >>> 14)) >>> 0) % sides
  }
}

/** A list, and its server, which answers when and how the life wants it. */
function createLife(dice: (sides: number) => number) {
  const options = { untilEmpty: dice(2) === 0, showsEmptyList: dice(4) === 0 }
  // Between 0 and 34 boats, so four pages at most.
  const harbour = { boats: dice(35) }
  const requests: Request[] = []
  const waiting = new Set<{ verb: string }>()
  const load = (page: number) => new Promise<HttpResult<Boat[]>>((answer) => requests.push({ page, answer }))
  const onRefreshAction = vi.fn()
  const list = new ListState(
    pagedList(load, (boats) => boats, options),
    { onRefreshAction },
  )

  /** The one request that counts; all others were overtaken. */
  const live = () => (requests.at(-1)?.answer ? requests.at(-1)! : null)
  // A call stays in `waiting` until its promise settles. That shows later which loads somebody
  // still waits for, and that none was forgotten.
  const ask = (verb: 'refresh' | 'loadMore' | 'reload') => {
    const call = { verb }
    waiting.add(call)
    void list[verb]().then(() => waiting.delete(call))
  }
  const answer = async (request: Request, succeeds = true) => {
    const first = (request.page - 1) * 10
    // With 25 boats, page 3 starts at 20 and gets the 5 that are left. Page 4 starts at 30, where
    // 25 - 30 is below 0, and gets none.
    const count = Math.min(10, Math.max(0, harbour.boats - first))
    const boats = upTo(count).map((at) => ({ place: first + at, fan, request: requests.indexOf(request) }))
    request.answer?.(new HttpResult({ success: succeeds, data: succeeds ? boats : null }))
    request.answer = null
    await settle()
  }
  /** The server answers all that it is asked. */
  const calm = async () => {
    await settle()
    // Answering one request may set off the next, so this goes on until the newest one is
    // answered.
    for (let open = live(); open; open = live()) await answer(open)
  }
  return { ...options, harbour, requests, waiting, onRefreshAction, list, live, ask, answer, calm }
}

const placesOf = ({ items }: { items: readonly Boat[] }) => items.map(({ place }) => place)
const upTo = (count: number) => [...Array(count).keys()]

async function play(seed: number): Promise<void> {
  const dice = diceOf(seed)
  fan = fans[dice(4)]
  const life = createLife(dice)
  const { list, harbour, requests, waiting } = life
  const told = vi.mocked(KToast.show)
  list.refresh()

  for (let step = 0; step < 40; step++) {
    // Taken before the step, since answers and calls change the list at once.
    const before = { items: list.items, noMore: list.noMore, count: requests.length, open: life.live() }
    told.mockClear()
    switch (dice(9)) {
      case 0:
        life.ask('refresh')
        // Page 1 is asked for at once, even while another request is open: a refresh overtakes and
        // doesn't queue.
        expect(requests.slice(before.count).map(({ page }) => page)).toEqual([1])
        break
      case 1:
      case 2:
        life.ask('loadMore')
        await settle()
        // A further page waits while a request is open. Otherwise it asks once at most, and not at
        // all when the list is at its end.
        expect(requests.length - before.count).toBeLessThanOrEqual(before.open ? 0 : 1)
        break
      case 3:
        life.ask('reload')
        expect(requests.slice(before.count).map(({ page }) => page)).toEqual([1])
        break
      case 4: {
        const next = fans[dice(4)]
        if (next === fan) break
        fan = next
        life.onRefreshAction.mockClear()
        // `fan` is set first, as the list reads the login the moment it is told.
        Login.fanChange.notifyListeners()
        // With nobody logged in the list does nothing; any other fan brings one refresh action and
        // one request for page 1.
        expect(life.onRefreshAction).toHaveBeenCalledTimes(fan === null ? 0 : 1)
        expect(requests.slice(before.count).map(({ page }) => page)).toEqual(fan === null ? [] : [1])
        break
      }
      case 5:
        harbour.boats = dice(35)
        break
      default: {
        // Overtaken requests are among these too, so answers also come late and out of order.
        const open = requests.filter(({ answer }) => answer !== null)
        if (open.length === 0) break
        const request = open[dice(open.length)]
        const succeeds = dice(3) > 0
        // Noted before the answer, which settles calls and so empties `waiting`.
        const isAsked = [...waiting].some(({ verb }) => verb === 'refresh')
        const isUnasked = waiting.size === 0
        await life.answer(request, succeeds)
        if (succeeds && request === before.open) break
        // Neither a failure nor what comes too late changes anything.
        expect({ items: list.items, noMore: list.noMore }).toMatchObject({
          items: before.items,
          noMore: before.noMore,
        })
        // An empty list shows its failure in place, so only one with something to show needs a
        // toast. A waiting refresh must bring exactly one, and a load that nobody waits for none.
        const isHeard = request === before.open && !list.isEmpty
        if (isHeard && isAsked) expect(told).toHaveBeenCalledOnce()
        if (!isHeard || isUnasked) expect(told).not.toHaveBeenCalled()
      }
    }
    await settle()
    // The pages in their order, none twice, each asked for after the one before it.
    const pages = [...new Set(list.items.map(({ request }) => request))]
    // Items from requests 4 and 6 pass only if those asked for pages 1 and 2.
    expect(pages.map((request) => requests[request].page)).toEqual(pages.map((_, at) => at + 1))
    expect(pages).toEqual(pages.toSorted((one, other) => one - other))
    // Nobody sees what another account's fan was sent.
    const strangers = list.items.filter((boat) => ![null, guest, fan].includes(boat.fan))
    // Not checked while nobody is logged in, as the items stay until the next fan comes.
    if (fan !== null) expect(strangers).toEqual([])
  }

  // Whatever has happened, a calm server brings the list back into order.
  await life.calm()
  expect([...waiting]).toEqual([])
  const seen = list.items.length
  // After a short first page there may be more.
  const wasAtEnd = list.noMore && !list.isEmpty && (life.untilEmpty || seen >= 10)
  life.ask('reload')
  await life.calm()
  const { boats } = harbour
  expect(placesOf(list)).toEqual(upTo(list.items.length))
  // A reload keeps the fan's place as far as the boats reach: with 20 seen and 13 left on the
  // server, 13 must be there.
  expect(list.items.length).toBeGreaterThanOrEqual(Math.min(seen, boats))
  if (wasAtEnd) expect([list.items.length, list.noMore]).toEqual([boats, true])
  // With page 1 there, 34 boats need three more pages, and an empty fifth page when only that ends
  // the list. Five calls are enough for every life.
  for (let page = 0; page < 5; page++) {
    life.ask('loadMore')
    await life.calm()
  }
  expect([placesOf(list), list.success, list.isEmpty || list.noMore]).toEqual([upTo(boats), true, true])
  let { length } = requests
  life.ask('loadMore')
  await life.calm()
  // At the end, another call asks for nothing and still settles.
  expect([requests.length, waiting.size]).toEqual([length, 0])

  const isShort = boats > 0 && boats < 10
  // One to nine boats make a short first page. With `untilEmpty` page 2 is asked for at once to
  // find the end, hence two requests in place of one.
  length += isShort && life.untilEmpty ? 2 : 1
  life.ask('refresh')
  await life.calm()
  expect([requests.length, list.noMore || !isShort]).toEqual([length, true])
  // Takes the listener off `Login.fanChange`, so that this list doesn't answer the fan changes of
  // the next life.
  list.dispose()
}

// The spies read `fan` at each call, so setting the variable is all it takes to change the login.
beforeEach(() => {
  vi.spyOn(KToast, 'show').mockImplementation(() => {})
  vi.spyOn(LoginHelper, 'uid', 'get').mockImplementation(() => fan)
  vi.spyOn(LoginHelper, 'isAccountLogin', 'get').mockImplementation(() => fan !== null && fan !== guest)
})

test('a list keeps its rules through five hundred random lives', async () => {
  const failed: string[] = []
  // Failures are collected with their seed, and `play` with that seed repeats the same life.
  for (let seed = 1; seed <= 500; seed++) {
    await play(seed).catch((error) => failed.push(`seed ${seed}: ${error}`))
  }
  expect(failed.slice(0, 3)).toEqual([])
})

test('a further page comes after a refresh and after a reload, and with a reload that overtakes it', async () => {
  fan = guest
  // A dice that says 1 makes both options false; the number of boats is set right after.
  const { list, harbour, requests, waiting, ask, calm, live, answer } = createLife(() => 1)
  harbour.boats = 45
  const counts: number[] = []
  for (const verbs of [
    ['refresh', 'loadMore'],
    ['reload', 'loadMore'],
    ['loadMore', 'reload'],
  ] as const) {
    for (const verb of verbs) ask(verb)
    await calm()
    counts.push(list.items.length)
  }
  // The further page waits for the refresh: 10 + 10. After the reload of two pages comes a third.
  // In the last pair the reload overtakes page 4 and brings it along.
  expect(counts).toEqual([20, 30, 40])

  // One that can't be had keeps no other from being brought up to date.
  ask('loadMore')
  await answer(live()!, false)
  const { length } = requests
  ask('reload')
  await calm()
  // The failed page 5 isn't part of the reload, which goes through the four pages that stand.
  expect(requests.slice(length).map(({ page }) => page)).toEqual([1, 2, 3, 4])

  // Nobody asks for the other pages of a list that has gone.
  for (const verb of ['reload', 'loadMore'] as const) ask(verb)
  const last = live()!
  list.dispose()
  await answer(last)
  // The answer to the disposed list sets off no further request, yet both calls settle.
  expect([requests.at(-1), waiting.size]).toEqual([last, 0])
})
