/*
 * Runs the featured video feed in a real browser page against the sandbox server, with videos.open
 * replaced so that each opened video is a FakeVideo kept in a list. The setup loads the first page
 * of past terms into seed, and the tests open the feed with all or part of it. Some go through
 * show and real scrolling, and judge by which fake video plays and by the reported rows; others
 * build the state alone and drive its loads by hand. In the rows, action 1 marks the start of a
 * film and 3 its end by a switch.
 */
import '#common/ui/tokens.css'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { DiscoverApi } from '#business/api/discover/DiscoverApi.ts'
import { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType } from '#login'
import { Life, NavigatorView, rootNavigator, videos } from '#platform'
import { K } from '#resources/lang/K.ts'
import { FakeVideo } from '#sandbox/FakeVideo.ts'
import { Finger } from '#sandbox/Finger.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { CarefullyChosenFeedState } from './CarefullyChosenFeedState.ts'
import { openCarefullyChosenFeed } from './openCarefullyChosenFeed.ts'

/**
 * Holds disposed videos too, which is why playing() filters them out; a video that was replaced
 * but not disposed would be counted and break the "only one plays" checks.
 */
const made: FakeVideo[] = []
const playing = () => made.filter(({ isDisposed, value }) => !isDisposed && value.isPlaying)

/** What usage rows say: the action, and which video of the feed it is about. */
const rows = () =>
  reported<{ action: number; video_id: string }>('lumaroo_video_detail').map((row) => [
    row.action,
    seed.findIndex(({ videoInfo }) => videoInfo?.videoId === row.video_id),
  ])

const past = '/api/v1/a/featured/past_list'
const film = (name: string) => ({ video_id: name, name, mp4_path: `https://example.com/${name}` })
const term = (name: string, ...films: string[]) => ({ term: name, term_name: name, list: films.map(film) })

/**
 * Filled anew before each test, and also what rows() looks up: a video that is not in it gets the
 * index -1.
 */
let seed: CarefullyFeedBean[] = []

/**
 * The empty home page lies under the feed, so that back has somewhere to go. The default count is
 * worked out at each call, after the setup has filled seed. It returns only once exactly one video
 * plays.
 */
async function show(seedIndex: number, { source = 3, count = seed.length } = {}) {
  rootNavigator.push(() => null, { name: '/home', clear: true })
  await render(
    <div style={{ height: 844 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const feed = openCarefullyChosenFeed({ source, seedEntries: seed.slice(0, count), seedIndex })
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  return feed
}

/**
 * Climbs from the first film to the nearest ancestor that scrolls by itself, so it needs at least
 * one film on the page.
 */
function scroller(): Element {
  let element = page.getByRole('article').first().element()
  while (getComputedStyle(element).overflowY !== 'auto') element = element.parentElement!
  return element
}

/** The list stands there, and has told so. */
async function scrollTo(offset: number) {
  const list = scroller()
  // The listener is added before the offset changes, or the event could be missed. An offset equal
  // to the present one fires no scroll event, and the wait would never end.
  const told = new Promise((done) => list.addEventListener('scroll', done, { once: true }))
  list.scrollTop = offset
  await told
}

// Both arrays are emptied in place, since the spy and the host keep hold of the same ones. The
// traffic is emptied last, after the login and the seed request.
beforeEach(async () => {
  made.length = 0
  vi.spyOn(videos, 'open').mockImplementation((source) => {
    const video = new FakeVideo(source)
    made.push(video)
    return video
  })
  await world.reset({ all: true })
  await logIn()
  const terms = (await DiscoverApi.pastFeatures(1)).data ?? []
  seed = terms.flatMap(({ list, term: termId, termName }) =>
    CarefullyFeedBean.covert(list, { termId, termName }),
  )
  host.traffic.length = 0
})

test('the chosen film plays where the fan sees it', async () => {
  await show(3)
  // The film at index 3 starts at 3 × 276 = 828, and 90 pixels of the film before it stay in view,
  // which gives 738.
  expect(scroller().scrollTop).toBe(738)
  expect(rows()).toEqual([[1, 3]])
})

test('the tapped film plays, and each under its own term, where films stand in two terms and the terms on two pages', async () => {
  const terms = [
    term('潮声', '海鸥', '灯塔'),
    term('晚风', '灯塔', '海鸥', '汽笛'),
    term('归航', '海鸥', '锚'),
  ]
  await world.fault(past, { data: { item: terms } })
  await openPage('/discover/carefully_chosen')
  const card = page.getByRole('button', { name: '汽笛' })
  await expect.element(card).toBeVisible()
  // From here on the server answers with the first term alone, so the headings 晚风 and 归航 below can
  // only come from the entries that the page handed over.
  await world.fault(past, { data: { item: terms.slice(0, 1) } })
  await card.click()
  await vi.waitFor(() => expect(playing()).toMatchObject([{ source: { url: 'https://example.com/汽笛' } }]))
  await expect.element(page.getByRole('heading', { name: '晚风' })).toBeVisible()
  await page.getByRole('button', { name: '播放 锚' }).click()
  await expect.element(page.getByRole('heading', { name: '归航' })).toBeVisible()
})

test('under the finger the next film takes over, and never two play', async () => {
  await show(0)
  const finger = new Finger()
  await finger.down(200, 500)
  // At 30 pixels the first film still keeps the play, since the limit itself does not count as
  // gone; at 31 the next one takes over. The finger is down, so speed plays no part.
  await scrollTo(30)
  expect(rows()).toEqual([[1, 0]])
  await scrollTo(31)
  expect(rows()).toEqual([
    [1, 0],
    [3, 0],
    [1, 1],
  ])
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  // 300 is 24 pixels into the second film, so nothing switches. The tap that follows goes through
  // choose, which sends no report of its own, and the rows stay at three.
  await scrollTo(300)
  await finger.up()
  await page.getByRole('button', { name: `播放 ${seed[3].videoInfo?.name}` }).click()
  await expect.element(page.getByRole('heading', { name: seed[3].termName! })).toBeVisible()
  expect(rows()).toHaveLength(3)
})

test('a list in full motion only passes by, and where it rests a film plays', async () => {
  await show(0)
  const finger = new Finger()
  // The touch marks the scrolling as the fan's, and lifting the finger makes the speed count
  // again.
  await finger.down(200, 500)
  await finger.up()
  // On a busy machine the list would seem to rest between two steps.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Steps of 100 pixels count as quick unless one takes longer than 1250 ms, as the limit is 0.08
  // pixels a millisecond. performance.now is not faked, so the speed is measured in real time.
  for (let offset = 100; offset <= 1000; offset += 100) await scrollTo(offset)
  expect(rows()).toEqual([[1, 0]])
  // The rest timer fires after 100 ms and takes the speed as 0. At offset 1000 the fourth film is
  // 172 pixels gone, so the film at index 4 starts without those passed on the way.
  vi.advanceTimersByTime(100)
  vi.useRealTimers()
  await vi.waitFor(() =>
    expect(rows().slice(1)).toEqual([
      [3, 0],
      [1, 4],
    ]),
  )
})

test('a short feed ends with its last film', async () => {
  await show(1, { source: 8, count: 2 })
  const finger = new Finger()
  await finger.down(200, 500)
  // Makes the list taller than its two films, so that it can scroll beyond them. At 600 the next
  // index would be 3, which is past the end and is ignored.
  scroller().firstElementChild!.setAttribute('style', 'min-height: 2000px')
  await scrollTo(600)
  await finger.up()
  expect(rows()).toEqual([[1, 1]])
  expect(await world.requests(past)).toHaveLength(1)
})

test('films that the feed was opened with do not come again, by a further page or by a pull', async () => {
  const terms = (await Promise.all([1, 2].map((at) => DiscoverApi.pastFeatures(at)))).flatMap(
    ({ data }) => data ?? [],
  )
  const seedEntries = terms.flatMap(({ list }) =>
    CarefullyFeedBean.covert(list, { termId: null, termName: null }),
  )
  const life = new Life()
  // start() is not called, so no load runs but those that the test asks for.
  const feed = life.own(new CarefullyChosenFeedState({ source: 3, seedEntries, seedIndex: 0 }, life))
  await feed.refresh()
  await feed.loadMore()
  await feed.refresh()
  const idsOf = (entries: readonly CarefullyFeedBean[]) => entries.map(({ videoInfo }) => videoInfo?.videoId)
  expect(idsOf(feed.items)).toEqual(idsOf(seedEntries))
  // The seed entries were made with null terms, so these names must come from the loaded pages,
  // while the order remains that of the seed.
  expect(feed.items.map(({ termName }) => termName)).toEqual(
    terms.flatMap(({ list, termName }) => (list ?? []).map(() => termName)),
  )

  await world.fault(past, { status: 500 })
  // Both methods are called detached from the feed, so they have to carry their own this. After
  // either failure the films must still be there.
  for (const load of [feed.loadMore, feed.refresh]) {
    await load()
    await told(K.server_error_tip)
  }
  expect(idsOf(feed.items)).toEqual(idsOf(seedEntries))
  life.end()
})

test('pages that bring no new film are passed over in one go, but no failure is', async () => {
  const serve = (name: string, times?: number) =>
    world.fault(past, { data: { item: [term('潮声', name)] }, times })
  const life = new Life()
  const options = { source: 3, seedEntries: seed.slice(0, 1), seedIndex: 0 }
  const feed = life.own(new CarefullyChosenFeedState(options, life))
  await serve('灯塔')
  // The later answer is served first. Once its four times are used up 灯塔 follows, so loadMore has
  // to pass over the repeats of 海鸥 to reach it.
  await serve('海鸥', 4)
  await feed.refresh()
  await feed.loadMore()
  expect(feed.items.map(({ videoInfo }) => videoInfo?.name).slice(1)).toEqual(['海鸥', '灯塔'])

  await world.reset()
  await world.fault(past, { status: 500 })
  // One good page, and failures after it. Exactly two requests show that a failure ends the search
  // instead of being skipped like a page without new films.
  await serve('海鸥', 1)
  await Promise.all([feed.refresh(), feed.loadMore()])
  expect(await world.requests(past)).toHaveLength(2)
  life.end()
})

test('a feed whose first page is lost plays the films that it was opened with, and goes on with that page', async () => {
  const life = new Life()
  const options = { source: 3, seedEntries: seed.slice(0, 2), seedIndex: 1 }
  const feed = life.own(new CarefullyChosenFeedState(options, life))
  const toast = vi.spyOn(KToast, 'show')
  await world.fault(past, { status: 500, times: 1 })
  await feed.refresh()
  // The failed refresh falls back on the two seed films, which also starts the player, and shows
  // no toast.
  expect([feed.items.length, feed.player !== null, toast.mock.calls]).toEqual([2, true, []])
  await feed.loadMore()
  expect(feed.items.length).toBeGreaterThan(2)
  life.end()
})

test('a turned film plays on while another fan’s feed loads', async () => {
  await show(1)
  await page.getByRole('button', { name: '视频画面' }).first().click()
  await page.getByRole('button', { name: '全屏', exact: true }).first().click()
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  await page.getByRole('button', { name: '视频画面' }).first().click()
  // Keeps the new fan's list unanswered until letGo is called, so that the step to the next video
  // happens while the feed has no items.
  const letGo = await world.hold(past)
  await logIn(LoginType.weChat)
  const next = page.getByRole('button', { name: '下一个' })
  await next.click()
  await vi.waitFor(() => expect(rows().at(-1)).toEqual([1, 2]))
  rootNavigator.back()
  await letGo()
  // The film chosen on the turned screen must be the one that plays in the list once the answer
  // has come.
  const pause = page.getByRole('article').nth(2).getByRole('button', { name: '视频画面' })
  await expect.element(pause).toBeVisible()
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
})

test('back leaves the turned screen first, and then the feed', async () => {
  const feed = await show(1)
  await page.getByRole('button', { name: '视频画面' }).first().click()
  await page.getByRole('button', { name: '全屏', exact: true }).first().click()
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  await page.getByRole('button', { name: '视频画面' }).first().click()
  const next = page.getByRole('button', { name: '下一个' })
  await next.click()
  await vi.waitFor(() => expect(rows().at(-1)).toEqual([1, 2]))
  // This back only turns the screen, and the feed stays open.
  rootNavigator.back()
  expect(feed.isOpen).toBe(true)
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  // Film 1 shows its play button again because the turned screen had moved on to film 2.
  await expect.element(page.getByRole('button', { name: `播放 ${seed[1].videoInfo?.name}` })).toBeVisible()
  rootNavigator.back()
  expect(feed.isOpen).toBe(false)
  // Action 10 belongs to the back button in the title bar; leaving through the navigator does not
  // send it.
  expect(rows().map(([action]) => action)).not.toContain(10)
})
