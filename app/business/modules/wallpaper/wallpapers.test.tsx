import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { SetWallpaper, SetWallpaperCap } from '#common/set_wallpaper/SetWallpaper.ts'
import { rootNavigator } from '#platform'
import { Finger } from '#sandbox/Finger.ts'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import type { ReportTable } from '#tellus'

const native = 'com.vendra.common.native_call'
const permission = 'com.vendra.quillfern/permission_sdk'
const hot = '/api/v1/wallpaper/hot/list'
const rows = (table: ReportTable) => reported<{ action: number; authority: number }>(table)
const actions = () => rows('lumaroo_wallpaper_detail').map(({ action }) => action)
const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
const pages = async () => (await world.fields(hot)).map(({ page }) => page)

beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
})

async function swipe() {
  const finger = new Finger(16)
  await finger.down(300, 400)
  await finger.move(-200, 0)
  await finger.up()
}

test('the pager goes on where the grid ends, and the grid where the pager ended', async () => {
  await openPage('/wallpaper/main')
  await expect.element(page.getByRole('button', { name: '壁纸 10', exact: true })).toBeEnabled()
  await tap('壁纸 10')
  await vi.waitFor(async () => expect(await pages()).toEqual(['1', '2']))
  expect(actions()).toEqual([1])
  await expect.element(page.getByRole('button', { name: '设为壁纸' })).toBeVisible()
  await swipe()
  await vi.waitFor(() => expect(actions()).toEqual([1, 3, 1]))

  await tap('返回')
  await expect.element(page.getByRole('button', { name: '壁纸 12', exact: true })).toBeInTheDocument()
  expect(rows('lumaroo_wallpaper_list').map(({ action }) => action)).toEqual([1, 3])
})

test('after a tunnel the pager goes on with the page that was lost in it', async () => {
  await openPage('/wallpaper/main')
  await expect.element(page.getByRole('button', { name: '壁纸 10', exact: true })).toBeEnabled()
  host.network.set('none')
  onTestFinished(() => host.network.set('wifi'))
  await tap('壁纸 10')
  await expect.element(page.getByRole('button', { name: '设为壁纸' })).toBeVisible()
  await swipe()
  await told('网络连接失败，请检查网络后重试')
  host.network.set('wifi')
  await vi.waitFor(async () => {
    await swipe()
    expect(actions().filter((action) => action === 1).length).toBeGreaterThan(1)
  })
  expect((await pages()).slice(0, 2)).toEqual(['1', '2'])
})

async function openFirst() {
  await openPage('/wallpaper/main')
  const first = page.getByRole('button', { name: '壁纸 1', exact: true }).first()
  await expect.element(first).toBeEnabled()
  await first.click()
  await expect.element(page.getByRole('button', { name: '下载' })).toBeVisible()
}

test('a wallpaper goes to the screens that the fan chooses, and the pager stays', async () => {
  await openFirst()
  await tap('设为壁纸')
  await tap('取消')
  await vi.waitFor(() => expect(actions()).toEqual([1, 10, 11, 15]))
  await expect.element(page.getByText('设为锁屏壁纸')).not.toBeInTheDocument()

  await tap('设为壁纸')
  await tap('设为锁屏壁纸')
  await told('设置成功')
  expect(host.calls(native, 'setWallpaper').map(({ args }) => args)).toEqual([
    [expect.stringMatching(/\.webp$/), 2],
  ])
  host.answer(native, 'setWallpaper', () => false)
  await tap('设为壁纸')
  await tap('同时设置')
  await told('设置失败')
  expect(actions().slice(4)).toEqual([10, 11, 12, 16, 10, 11, 14, 17])
  await expect.element(page.getByRole('button', { name: '下载' })).toBeVisible()
  await vi.waitFor(() => expect(rootNavigator.drawn.at(-1)?.kind).toBe('page'))

  SetWallpaper.setWallpaperCap = SetWallpaperCap.Desktop
  await tap('设为壁纸')
  await expect.element(page.getByText('设为桌面壁纸')).toBeVisible()
  expect(page.getByText('设为锁屏壁纸').query()).toBeNull()
})

test('saving tells what became of it, and asks for the permission once', async () => {
  await openFirst()
  await tap('下载')
  await told('已保存至您的手机相册')
  host.answer(native, 'saveAlbum', () => false)
  await tap('下载')
  await told('保存失败')
  expect(actions()).toEqual([1, 4, 7, 8, 5, 4, 6])
  const taps = rows('lumaroo_wallpaper_detail').filter(({ action }) => action === 4)
  expect(taps.map(({ authority }) => authority)).toEqual([1, 2])
  await expect.poll(() => world.requests('/api/v1/a/wallpaper/add_click')).toHaveLength(2)
})

test('a fan who refuses the permission hears that nothing was saved', async () => {
  host.answer(permission, 'check', () => false)
  host.answer(permission, 'request', () => 3)
  await openFirst()
  await tap('下载')
  await told('保存失败')
  expect(actions()).toEqual([1, 4, 7, 9])
  expect(host.calls(native, 'saveAlbum')).toHaveLength(0)
})

test('without wallpapers of its own the pager does not open', async () => {
  await openPage('/wallapaper/detail', { detail: [{ id: 1 }], index: 0 })
  await expect.element(page.getByText('这个页面打不开了')).toBeVisible()
})
