import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { UserModel } from '#business/model/UserModel.ts'
import { serviceLocator } from '#platform'
import { isOn } from '#sandbox/isOn.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const name = page.getByPlaceholder('输入昵称')
const commit = page.getByRole('button', { name: '提交审核' })
const avatar = page.getByRole('button', { name: '头像' })
const confirm = page.getByRole('button', { name: '确定' })
const changeAvatar = '/api/v1/u/user/change/avatar'
const rows = () => reported('lumaroo_personal_profile').map(({ action }) => action)

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  await serviceLocator.get(UserModel).refreshUserInfo()
  host.traffic.length = 0
})

test.each([
  ['abcdefghijk', 'abcdefghijk'],
  ['小满 今天 早睡', '小满今天早睡'],
  ['一二三四五六七八九十一', '一二三四五六七八九十'],
  ['一二三四五六七八九abc', '一二三四五六七八九ab'],
])('of "%s" stands "%s"', async (typed, stands) => {
  await openPage('/topic/mine/edit/name')
  await userEvent.type(name, typed)
  await expect.element(name).toHaveValue(stands)
})

test('a new nickname shows at once; no name, one sign and the old one are not sent', async () => {
  await openPage('/topic/mine/edit')
  await page.getByRole('button', { name: '昵称' }).click()
  for (const text of ['', '海', '港湾来信10001']) {
    await name.fill(text)
    await expect.element(commit).toBeDisabled()
  }
  await userEvent.keyboard('{Enter}')
  await name.fill('坏!名字')
  await commit.click()
  await told('您提交的昵称有不合法的字符')
  await expect.element(name).toHaveValue('坏!名字')
  await name.fill('小满早睡')
  await commit.click()
  await told('修改成功')
  await expect.element(page.getByRole('button', { name: '昵称 小满早睡' })).toBeVisible()
  expect(rows()).toEqual([1, 4, 5, 5, 5])
})

test('an avatar is cut round, sent once, and then waits for its review', async () => {
  await openPage('/topic/mine/edit')
  await avatar.click()
  await page.getByRole('button', { name: '取消' }).click()
  // On its way out it still has a button of this name.
  await expect.element(confirm).not.toBeInTheDocument()
  expect(rows()).toEqual([1, 2])
  host.chosenImages = ['wide.jpg']
  await avatar.click()
  await confirm.click()
  await told('提交头像成功')
  const [{ avatar_path }] = await world.fields(changeAvatar)
  const sent = await createImageBitmap(await (await fetch(`${world.address}/objects/${avatar_path}`)).blob())
  expect([sent.width, sent.height]).toEqual([512, 512])
  await avatar.click()
  await told('头像正在审核中')
  expect(rows()).toEqual([1, 2, 2, 3, 2])
})

test('an avatar that can’t be had or isn’t taken leaves the fan where they were', async () => {
  await openPage('/topic/mine/edit')
  host.chosenImages = ['unreadable.jpg']
  await avatar.click()
  await told('提交头像失败')
  host.chosenImages = ['lanlan-portrait.webp']
  await world.fault(changeAvatar, { code: 124000, msg: 'no' })
  await avatar.click()
  await confirm.click()
  await told('一天只能修改一次头像，请明天再来吧')
  await isOn('/topic/mine/edit')
})
