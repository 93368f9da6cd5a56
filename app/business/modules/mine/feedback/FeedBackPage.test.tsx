import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { RouteManager } from '#common/route/RouteManager.ts'
import { LoginType } from '#login'
import { localFiles, rootNavigator } from '#platform'
import { host, logIn, openPage, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { FeedBackModel } from './FeedBackModel.ts'

const path = '/feedback/report'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const content = page.getByRole('textbox', { name: '反馈意见' })
const contact = page.getByRole('textbox', { name: '联系方式' })

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  new FeedBackModel().forget()
  await openPage('/mine_page/main')
  await button('反馈意见').click()
  await expect.element(content).toBeVisible()
})

/** The fields of the last form, files by their names. */
async function sentForm(): Promise<Record<string, string>> {
  const { body, headers } = (await world.requests(path)).at(-1)!
  const form = await new Response(body, { headers: { 'content-type': headers['content-type'] } }).formData()
  return Object.fromEntries(
    [...form].map(([name, value]) => [name, typeof value === 'string' ? value : value.name]),
  )
}

test('feedback goes out with its screenshots once everything is filled in', async () => {
  await contact.fill('12a')
  await button('提交').click()
  await told('反馈内容还未填写')
  await content.fill('  海鸥闹铃太准时了 ')
  await button('提交').click()
  await told('请填写正确的联系方式')
  await contact.fill('')
  await button('提交').click()
  await told('请填写您的联系方式')

  host.chosenImages = ['unreadable.jpg']
  await button('截图2').click()
  await told('图片读取失败，请重新选择')
  host.chosenImages = ['tall.jpg']
  await button('截图3').click()
  const isThere = () => expect(button('截图3').element().querySelector('img')).not.toBeNull()
  // A large photo, and perhaps a slow machine.
  await vi.waitFor(isThere, 40_000)
  const picture = await createImageBitmap(await localFiles.read('/tmp/feedback/tmp/1/pic-2.jpg'))
  expect([picture.width, picture.height]).toEqual([492, 1280])

  await contact.fill('12345 ')
  await world.fault(path, { code: 7, times: 1 })
  await button('提交').click()
  await told('提交失败')
  await button('提交').click()
  await told('提交成功')
  expect(rootNavigator.top?.name).toBe('/mine_page/main')
  expect(await sentForm()).toMatchObject({
    content: '海鸥闹铃太准时了',
    contact: 'QQ:12345',
    haveimage: 'yes',
    image_num: '1',
    image_0: 'pic-2.jpg',
  })
})

test('each fan’s feedback keeps the screenshots that they took', async () => {
  const slot = button('截图1')
  const width = () => slot.element().querySelector('img')?.naturalWidth
  const take = async (name: string, shownWidth: number) => {
    host.chosenImages = [name]
    await slot.click()
    await vi.waitFor(() => expect(width()).toBe(shownWidth), 40_000)
  }
  await take('tall.jpg', 492)
  await logIn(LoginType.weChat)
  await vi.waitFor(() => expect(width()).toBeUndefined())
  await take('lanlan-portrait.webp', 600)
  await logIn()
  await vi.waitFor(() => expect(width()).toBe(492))

  host.chosenImages = ['tall.jpg']
  await button('截图2').click()
  const preparing = page.getByText('压缩中...')
  await expect.element(preparing).toBeVisible()
  await logIn(LoginType.weChat)
  await vi.waitFor(() => expect(preparing.query()).toBeNull(), 40_000)
  expect(button('截图2').element().querySelector('img')).toBeNull()
})

test('another way of contact keeps what was typed, and back closes its menu first', async () => {
  await contact.fill('13800000000')
  await button('QQ').click()
  await expect.element(page.getByRole('menu')).toBeVisible()
  rootNavigator.back()
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument()
  await button('QQ').click()
  await page.getByRole('menuitem', { name: '手机号' }).click()
  await content.fill('谢谢')
  await button('提交').click()
  await told('提交成功')
  const form = await sentForm()
  expect(form.contact).toBe('手机号:13800000000')
  expect(form).not.toHaveProperty('haveimage')
})

test.for([
  ['words', content],
  ['a contact', contact],
] as const)('feedback of %s alone is not thrown away without a question', async ([, field]) => {
  await field.fill('谢谢')
  rootNavigator.back()
  await button('继续写').click()
  await expect.element(field).toHaveValue('谢谢')
  // A link leads away without a question.
  RouteManager.instance.jumpByUrl('/home')
  await expect.element(field).not.toBeInTheDocument()
  await openPage('/mine_page/main')
  await button('反馈意见').click()
  await expect.element(field).toHaveValue('谢谢')
  rootNavigator.back()
  await button('放弃').click()
  await expect.element(field).not.toBeInTheDocument()
})
