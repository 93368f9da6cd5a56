import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { CustomPageRequest } from '#business/api/custom_page/CustomPageRequest.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { openPage, reported, startHost, world } from '#sandbox/testing.ts'
import { CustomPageModel } from './CustomPageModel.ts'
// Loaded here, it takes nothing of the first test's time.
import '../main/MainPage.tsx'

const button = (name: string) => page.getByRole('button', { name })
const rows = () => reported('lumaroo_startool_list').map(({ action }) => action)
const requests = async () => (await world.requests('/api/v2/mall/home')).length

async function openTab(platform: 'android' | 'ios'): Promise<void> {
  startHost(platform)
  await openPage('/home')
  await button('明星定制').click()
  await expect.element(page.getByText('麦屿 团子抱枕 · 不偷薯条')).toBeVisible()
}

test('each visit loads the tab once and is told once', async () => {
  await openTab('android')
  const before = await requests()
  expect([before, rows()]).toEqual([1, [1]])
  await page.getByRole('button', { name: '星港', exact: true }).click()
  await button('明星定制').click()
  await vi.waitFor(async () => expect(await requests()).toBe(before + 1))
  expect(rows()).toEqual([1, 1])
})

test('a tab with few goods says that they are all', async () => {
  const goods = { id: 1, name: '灯塔小夜灯', image: '/1.webp', price: 97, status: 1 }
  await world.fault('/api/v2/mall/home', { data: { products: [goods] } })
  startHost('android')
  await openPage('/home')
  await button('明星定制').click()
  await expect.element(button('灯塔小夜灯')).toBeVisible()
  await expect.element(page.getByText('已经滑到底部了').last()).toBeVisible()
})

test('a tab that could not be loaded says so and is loaded at the next try', async () => {
  const request = serviceLocator.get(CustomPageRequest)
  serviceLocator.registerSingleton(CustomPageModel, new CustomPageModel({ request }))
  await world.fault('/api/v2/mall/home', { status: 500, times: 1 })
  startHost('android')
  await openPage('/home')
  await button('明星定制').click()
  await button('重试').click()
  await expect.element(page.getByText('麦屿 团子抱枕 · 不偷薯条')).toBeVisible()
})

test('the entries lead to their pages; an iPhone has no caller shows', async () => {
  await openTab('ios')
  expect(button('明星来电').elements()).toHaveLength(0)
  await button('明星壁纸').click()
  expect(rows()).toEqual([1, 3])
})

test('goods are told, and then open', async () => {
  await openTab('android')
  await button('麦屿 团子抱枕 · 不偷薯条').click()
  await expect
    .element(page.getByRole('heading', { level: 1, name: '麦屿 团子抱枕 · 不偷薯条' }))
    .toBeVisible()
  expect(reported('lumaroo_startool_list').at(-1)).toMatchObject({
    action: 6,
    product_title: '麦屿 团子抱枕 · 不偷薯条',
  })
  expect(reported('lumaroo_product_detail')).toContainEqual(expect.objectContaining({ source: 1 }))
})

test('a banner with a video plays it, and one with goods says who led there', async () => {
  const banner = (id: number, type: string, link: string) => ({ id, cover: `${id}.webp`, type, link })
  const starBanner = [banner(31, 'video', '3003'), banner(32, 'jumpmodule', '/goods_page/detail?id=1')]
  const data = { products: [], star_banner: starBanner }
  await world.fault('/api/v2/mall/home', { data })
  startHost('android')
  await openPage('/home')
  await button('明星定制').click()
  const banners = await vi.waitFor(() => {
    const pages = document.querySelectorAll<HTMLElement>('[class*="_swipe_"] button')
    expect(pages).toHaveLength(2)
    return pages
  })
  banners[0].click()
  await expect.element(button('喜欢').first()).toBeVisible()
  rootNavigator.back()
  banners[1].click()
  await vi.waitFor(() =>
    expect(reported('lumaroo_product_detail')).toContainEqual(expect.objectContaining({ source: 3 })),
  )
  expect(reported('lumaroo_startool_list')).toEqual([
    expect.objectContaining({ action: 1 }),
    expect.objectContaining({ action: 5, banner_id: '31' }),
    expect.objectContaining({ action: 5, banner_id: '32' }),
  ])
})
