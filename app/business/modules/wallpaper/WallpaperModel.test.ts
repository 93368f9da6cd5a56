import { beforeEach, expect, test } from 'vitest'
import { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { K } from '#resources/lang/K.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { WallpaperModel } from './WallpaperModel.ts'

const hot = '/api/v1/wallpaper/hot/list'
const idsOf = (model: WallpaperModel) => model.hotList.map(({ id }) => id)
const serve = (path: string, answer: object) => world.fault(path, { body: JSON.stringify(answer) })

let model: WallpaperModel

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  model = new WallpaperModel()
  await model.refreshAll()
})

test('a page that comes after a refresh leaves no gap behind', async () => {
  await model.loadMoreHot()
  expect(model.pageCount).toBe(2)
  const first = idsOf(model).slice(0, 10)
  const late = model.loadMoreHot()
  await model.refreshAll()
  await late
  model.addHostList(5, [new WallpaperDetail({ id: 5 })])
  expect([model.pageCount, idsOf(model).slice(0, 10)]).toEqual([model.hotPages?.size, first])
  expect([...(model.hotPages?.keys() ?? [])]).toEqual([...Array(model.pageCount).keys()].map((at) => at + 1))
  expect(model.pageCount).toBeLessThan(5)
})

test('what the pager has loaded counts as a page', async () => {
  model.addHostList(2, [new WallpaperDetail({ id: 77 })])
  expect(idsOf(model).at(-1)).toBe(77)
  await model.loadMoreHot()
  expect((await world.fields(hot)).at(-1)?.page).toBe('3')
})

test.each([
  ['refused without a text', { code: 100001 }, K.server_error_tip],
  ['refused', { code: 100001, msg: '请稍后再来' }, '请稍后再来'],
  ['not in the answer', { code: 0, data: null }, K.server_error_tip],
])('wallpapers that are %s leave those that are there, and the fan hears why', async (_, answer, why) => {
  const { today } = model
  await serve('/api/v1/wallpaper/today/list', answer)
  await serve(hot, answer)
  expect(await model.refreshAll()).toBe(false)
  await told(why)
  await model.loadMoreHot()
  expect(model.today).toBe(today)
  expect(model.hotCount).toBe(10)
})

test('an empty page is the end, and drops nothing', async () => {
  await serve(hot, { code: 0, data: { page: 1, list: [] } })
  expect(await model.refreshAll()).toBe(true)
  expect(await model.loadMoreHot()).toEqual({ error: false, more: false })
  expect(model.hotCount).toBe(10)
})
