/*
 * Enters the settings from the mine page, follows the ways out of them, and compares the reports
 * left behind. The mine page is opened before the traffic is emptied, so its own reports don't
 * count. An iPhone is imitated by replacing the getter that the page asks.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IOSApi } from '#business/api/splash/IOSApi.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { rootNavigator } from '#platform'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'

const button = (name: string) => page.getByRole('button', { name, exact: true })

beforeEach(async () => {
  await world.reset({ all: true })
  await openPage('/mine_page/main')
  host.traffic.length = 0
})

test('the settings lead to the agreements and out of the account, also on an iPhone without word of a review', async () => {
  // Being an iPhone must not be enough to hide the logout; the review state has to come with it.
  vi.spyOn(DeviceInfo, 'isIOS', 'get').mockReturnValue(true)
  await button('设置').click()
  await expect.element(page.getByText('1.0.0')).toBeVisible()
  await button('服务条款').click()
  await expect.element(page.getByRole('heading', { name: '服务条款' })).toBeVisible()
  rootNavigator.pop()

  await button('退出登录').click()
  await told('退出成功')
  expect(rootNavigator.top?.name).toBe('/mine_page/main')
  expect(LoginHelper.isAccountLogin).toBe(false)
  // There is no 6 among them, because the logout closes the page without the back arrow.
  expect(reported('lumaroo_me_setting')).toEqual([1, 3, 4, 5].map((action) => ({ action })))
})

test("the store's reviewers find no way out of their account", async () => {
  vi.spyOn(DeviceInfo, 'isIOS', 'get').mockReturnValue(true)
  IOSApi.isReviewState = true
  await button('设置').click()
  await expect.element(page.getByText('1.0.0')).toBeVisible()
  // `query` looks once and doesn't wait, so this stands after the version has appeared. Earlier, a
  // missing button could just mean a page not yet drawn.
  expect(button('退出登录').query()).toBeNull()
  await button('返回').last().click()
  // The 6 is reported only when the page has closed, some time after the tap.
  await vi.waitFor(() => expect(reported('lumaroo_me_setting')).toEqual([{ action: 1 }, { action: 6 }]))
})
