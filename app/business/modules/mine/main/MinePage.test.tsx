/*
 * Tests the mine page for a guest and for a fan with an account: the logins, the balances, the
 * title bar and the link to the fan group. The shared setup only resets the world. Each test opens
 * the page itself, because the login, the balances and the faked answers have to be in place
 * before that. What the page did is read from the reports and from the calls to the faked phone.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { UserModel } from '#business/model/UserModel.ts'
import { QQGroup } from '#business/prism/QQGroup.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { PrismManager } from '#prism'
import { isOn } from '#sandbox/isOn.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { settings } from '#settings'

const button = (name: string) => page.getByRole('button', { name, exact: true })

beforeEach(async () => {
  await world.reset({ all: true })
})

test('a guest logs in on the way to the orders, and finds what an account has', async () => {
  // The energy of -3 must appear as 0 on the button and in the report. The coins show as 12 but
  // are reported as "12.0", since their number goes through a decimal text.
  const balance_info = [
    { type: 'energy', balance: -3 },
    { type: 'coin', balance: 12 },
  ]
  await world.fault('/api/v1/a/me', { data: { balance_info } })
  // A login by device is not an account: the page still reports a guest, and hides the row for a
  // friend's code.
  await logIn(LoginType.device)
  // The balances must be in the model before the page opens, because the opening reports them at
  // once and doesn't wait for a request.
  await serviceLocator.get(UserModel).refreshUserInfo()
  host.traffic.length = 0

  const { showPage } = await import('#sandbox/openPage.tsx')
  await showPage('/mine_page/main', {})
  await expect.element(button('澄悦能量 0')).toBeVisible()
  await expect.element(button('澄悦币 12')).toBeVisible()
  const login = 1
  expect(reported('lumaroo_me_page')).toEqual([
    { action: 1, num: '', login },
    { action: 4, num: '0', login },
    { action: 5, num: '12.0', login },
  ])
  expect(reported('lumaroo_loginprocess_page')).toEqual([{ action: 1, type1: 2, result: 9999 }])
  expect(button('填写邀请码').query()).toBeNull()

  // Stands in for the login dialog twice: the first time the fan gives up, the second time they
  // log in before it closes with true.
  const asked = vi.spyOn(LoginHelper, 'openLoginDialog')
  asked.mockImplementationOnce(({ onClose }) => onClose(false))
  await button('我的订单').click()
  expect(rootNavigator.top?.name).toBe('/mine_page/main')
  asked.mockImplementationOnce(({ onClose }) => void logIn().then(() => onClose(true)))
  await button('我的订单').click()
  await isOn('/goods_page/orderlist')
  expect(asked.mock.calls.map(([{ title, source }]) => [title, source])).toEqual(
    Array(2).fill(['登录后即可查看我的订单', 5]),
  )
  // The mine page was open underneath all the while, and must have followed the login without
  // being opened again.
  rootNavigator.pop()
  await expect.element(button('填写邀请码')).toBeVisible()
  await expect.element(button('邀请好友')).toBeVisible()
})

test('a balance that is too long for a narrow phone doesn’t become two numbers', async () => {
  await page.viewport(320, 844)
  // Registered at once, so that the usual width comes back for the next tests even if this one
  // fails.
  onTestFinished(() => page.viewport(390, 844))
  await world.fault('/api/v1/a/me', { data: { balance_info: [{ type: 'energy', balance: 1_234_567 }] } })
  await logIn()
  await openPage('/mine_page/main')
  const balance = page.getByText('1234567', { exact: true })
  await expect.element(balance).toBeVisible()
  // This is the height of a single line; a number broken into two lines would make the element
  // taller.
  expect(balance.element().clientHeight).toBe(26)
})

test('the login buttons log in, or say which app is missing', async () => {
  await logIn(LoginType.device)
  const { showPage } = await import('#sandbox/openPage.tsx')
  await showPage('/mine_page/main', {})
  await expect.element(button('微信登录')).toBeVisible()
  host.traffic.length = 0

  host.answer('com.vendra.login/method', 'isInstalled', () => false)
  await button('微信登录').click()
  await told('微信未安装，请安装后重试')
  expect(reported('lumaroo_loginprocess_page')).toEqual([])

  host.answer('com.vendra.login/method', 'isInstalled', () => true)
  await button('微信登录').click()
  await expect.element(button('邀请好友')).toBeVisible()
  expect(reported('lumaroo_me_page')).toMatchObject([{ action: 3 }])
  // The outcome is reported when the login ends, which may be after the header has changed, hence
  // the waiting. The tap's report has to come first.
  await vi.waitFor(() =>
    expect(reported('lumaroo_loginprocess_page')).toEqual([
      { action: 3, type1: 2, result: 9999 },
      { action: 4, type1: 2, result: 3 },
    ]),
  )
})

test('the title bar turns white while the list scrolls', async () => {
  // The lower window leaves the list enough to scroll for an offset of 200.
  await page.viewport(390, 500)
  await openPage('/mine_page/main')
  const title = page.getByRole('heading', { name: '我的', exact: true })
  await expect.element(title).toBeVisible()
  // The parts are found by their places: the bar is the heading's parent, the list stands right
  // before the bar, and the bar's first child is the white cover. Moving them in the markup breaks
  // these lookups.
  const bar = title.element().parentElement!
  const list = bar.previousElementSibling!
  const scrollTo = (top: number) => list.scrollTo({ top, behavior: 'instant' })
  const look = () => [
    getComputedStyle(bar).color,
    host.statusBarStyle.value,
    Number(getComputedStyle(bar.firstElementChild!).opacity),
  ]
  const [white, black] = ['rgb(255, 255, 255)', 'rgb(0, 0, 0)']
  // The limit is "more than 50", so 50 is still white on the picture and 51 is already black. The
  // cover's opacity is the offset divided by 160, so 50 gives 0.3125, and 200 would give 1.25 but
  // stops at 1.
  for (const [top, expected] of [
    [50, [white, 'light', 50 / 160]],
    [51, [black, 'dark', 51 / 160]],
    [200, [black, 'dark', 1]],
    [0, [white, 'light', 0]],
  ] as const) {
    scrollTo(top)
    // The scroll event and the redrawing come after `scrollTo` has returned, so the look is
    // polled.
    await vi.waitFor(() => {
      const [colour, signs, opacity] = look()
      expect([colour, signs]).toEqual(expected.slice(0, 2))
      expect(opacity).toBeCloseTo(expected[2])
    })
  }
  await page.viewport(390, 844)
})

test('the fan group opens in QQ, and only a number gets into its link', async () => {
  PrismManager.registerParse(new QQGroup())
  // Replaced on the prototype, so the object that the page gets answers with the group of the
  // moment, whichever instance it is.
  const configured = vi.spyOn(QQGroup.prototype, 'qqGroup', 'get')
  await openPage('/mine_page/main')
  // The second value begins with a digit but carries a parameter behind it, and must lead to the
  // default group.
  for (const group of ['123456', '1&card_type=person']) {
    configured.mockReturnValue(group)
    await button('官方粉丝群').click()
  }
  const linkTo = (group: string) =>
    `mqqapi://card/show_pslcard?src_type=internal&version=1&uin=${group}&card_type=group&source=qrcode`
  await vi.waitFor(() =>
    expect(host.calls('links', 'open').map(({ args }) => args)).toEqual([
      linkTo('123456'),
      linkTo(settings.defaultQQGroup),
    ]),
  )

  // Holds for one question only: the next tap finds no app and gets the message.
  vi.spyOn(host.links, 'canOpen').mockResolvedValueOnce(false)
  await button('官方粉丝群').click()
  await told('QQ未安装，请安装后重试')
})
