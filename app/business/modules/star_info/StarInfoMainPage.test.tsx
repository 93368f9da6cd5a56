/*
 * Opens the star page in a browser against the sandbox's world and checks what a fan gets to see
 * there. Panels are recognised by their level 2 headings, and requests for the star's detail are
 * counted to show when the page asks and when it doesn't. The last test also holds an answer back,
 * to look at the page before and after it arrives.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { StarOverviewModel } from '#business/model/star_info/StarOverviewModel.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { LoginType } from '#login'
import { type Platform, rootNavigator, serviceLocator } from '#platform'
import { logIn, openPage, reported, startHost, world } from '#sandbox/testing.ts'
// Loaded here, it takes nothing of the first test's time.
import './StarInfoMainPage.tsx'

const detail = '/api/v2/a/idol/detail'
const titles = () =>
  page
    .getByRole('heading', { level: 2 })
    .elements()
    .map((title) => title.textContent)
const panels = ['TA的花絮视频', 'TA在星港的精彩表现', 'TA的美照', 'TA的声音']

test.for([
  ['android', [...panels, 'TA的来电秀']],
  ['ios', panels],
] as const)(
  'on %s a star has its panels, from one request and with one row',
  async ([platform, expected]) => {
    startHost(platform as Platform)
    // Only the difference is checked below, so requests recorded before the page opens don't
    // count.
    const before = (await world.requests(detail)).length
    await openPage('starinfo/main', { starId: 5, starName: '朔野' })
    await expect.element(page.getByRole('heading', { name: '朔野的主页' })).toBeVisible()
    await vi.waitFor(() => expect(titles()).toEqual(expected))
    expect(await world.requests(detail)).toHaveLength(before + 1)
    expect(reported('lumaroo_star_collection')).toEqual([expect.objectContaining({ action: 1, star_id: 5 })])
  },
)

test('a list without entries takes no room', async () => {
  const alarm = { id: 1, main_title: '灯塔还亮着' }
  // `feats` is empty and the other lists aren't named at all; neither kind may leave a title
  // behind.
  await world.fault(detail, { data: { alarms: [alarm], feats: [] } })
  await openPage('starinfo/main', { starId: 5 })
  await vi.waitFor(() => expect(titles()).toEqual(['TA的声音']))
})

test('a link names the star by its digits; the harbour knows the name', async () => {
  await openPage('/task_page/main')
  // The link brings an id and no name, so the title depends on the overview being loaded.
  await serviceLocator.get(StarOverviewModel).loadStarOverview()
  RouteManager.instance.jumpByUrl('starinfo/main?starId=5')
  await expect.element(page.getByRole('heading', { name: '朔野的主页' })).toBeVisible()
  await expect.element(page.getByText('TA的花絮视频')).toBeVisible()
  const before = (await world.requests(detail)).length
  // `5x` is not a whole number, so `open` throws before it creates a request, and the count stays
  // as it was.
  RouteManager.instance.jumpByUrl('starinfo/main?starId=5x')
  await expect.element(page.getByText('这个页面打不开了')).toBeVisible()
  expect(await world.requests(detail)).toHaveLength(before)
})

test('the featured videos open as a feed of this star alone', async () => {
  await openPage('starinfo/main', { starId: 5 })
  await page.getByRole('button', { name: /十九岁的那把琴/ }).click()
  await expect.element(page.getByRole('heading', { name: '精彩表现', exact: true })).toBeVisible()
})

test('a guest who logs in on a star’s page is not asked to pay for a caller show that is theirs', async () => {
  startHost('android')
  await logIn(LoginType.device)
  const { showPage } = await import('#sandbox/openPage.tsx')
  await showPage('starinfo/main', { starId: 1 })
  const show = page.getByRole('button', { name: '澜澜 · 海边散步' })
  await expect.element(show).toBeInTheDocument()
  // While the detail is held, the page still has the guest's delivery after the login. That makes
  // the moment before the fan's own answer visible.
  const letGo = await world.hold(detail)
  await logIn()
  await show.click()
  // Around it wait the shows before and after, the first one still for sale.
  const buttons = page.getByRole('button', { name: '设置明星来电' })
  // Without the button's label only the price is left, and an empty string where none is shown.
  const prices = () => buttons.elements().map(({ textContent }) => textContent.replace('设置明星来电', ''))
  // The tapped show is the middle one: it costs 6 until the held answer arrives, then nothing. The
  // first stays at 20 throughout, so owning one show must not unlock its neighbour.
  await vi.waitFor(() => expect(prices()).toEqual(['20', '6', '']))
  await letGo()
  await vi.waitFor(() => expect(prices()).toEqual(['20', '', '']))
  // Opening the show a second time checks that the page below passes on the owned state too, not
  // just the pager that was already open.
  rootNavigator.back()
  await show.click()
  await vi.waitFor(() => expect(prices()).toEqual(['20', '', '']))
})
