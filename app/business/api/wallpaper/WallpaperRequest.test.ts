import { beforeEach, expect, test } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { WallpaperRequest } from './WallpaperRequest.ts'

beforeEach(() => logIn())

test('wallpapers come for the size of the screen, and a click counts', async () => {
  expect((await WallpaperRequest.wallPaperToday()).data?.list?.length).toBeGreaterThan(0)
  const hot = (await WallpaperRequest.wallpaperHot(1)).data
  const first = hot?.list?.[0]
  expect([hot?.page, hot?.list?.length]).toEqual([1, 10])
  const [{ query }] = await world.requests('/api/v1/wallpaper/hot/list')
  expect(query.slice(0, 3).map(([key]) => key)).toEqual(['width', 'height', 'page'])

  expect((await WallpaperRequest.wallPaperAddClick(first?.id ?? 0)).data).not.toBeNull()
  const again = (await WallpaperRequest.wallpaperHot(1)).data?.list?.[0]
  expect(again?.clickNum).toBe(Number(first?.clickNum) + 1)
  expect((await WallpaperRequest.wallpaperHot(9)).data?.list).toEqual([])
})
