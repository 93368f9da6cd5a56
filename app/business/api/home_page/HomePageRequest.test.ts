/*
 * Checks the home tab, the custom tab and a star's page as a logged-in fan sees them in the
 * sandbox. The star test goes from the overview list to the detail by the star's id, then looks at
 * the request that was recorded, because the screen size sent with it can't be told from the
 * answer.
 */
import { beforeEach, expect, test } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { CustomPageRequest } from '../custom_page/CustomPageRequest.ts'
import { StarInfoApi } from '../star_info/StarInfoApi.ts'
import { StarInfoRequest } from '../star_info/StarInfoRequest.ts'
import { HomePageRequest } from './HomePageRequest.ts'

beforeEach(() => logIn())

test('the home tab has something in every block', async () => {
  const { data } = await HomePageRequest.homePageData()
  // Object.values walks through the bean's fields, so a block added later is checked too.
  for (const list of Object.values(data ?? {})) expect(list.length).toBeGreaterThan(2)
  const links = data?.topBanner?.map((banner) => [banner?.type, banner?.link])
  const page = links?.find(([type]) => type === 'activity')?.[1]
  expect((await fetch(page ?? '')).status).toBe(200)
})

test('the custom tab sells goods page by page', async () => {
  const request = new CustomPageRequest()
  const first = (await request.customPage({ pageId: 1 })).data
  const second = (await request.customPage({ pageId: 2 })).data
  // Page 1 is full at the default size, page 2 holds the rest, and page 3 lies past the end.
  expect(first?.products).toHaveLength(20)
  expect(second?.products?.length).toBeGreaterThan(0)
  expect((await request.customPage({ pageId: 3 })).data?.products).toEqual([])
  expect(first?.starBanner?.every((banner) => banner?.link && banner.cover)).toBe(true)
})

test('a star has a page with everything of theirs', async () => {
  // The sizes have fractions so that cutting differs from rounding: 803.6 must go out as 803, not
  // 804.
  Object.assign(ScreenUtil, { width: 392.7, height: 803.6 })
  const star = (await StarInfoRequest.getStarOverviewList()).data?.idols?.[1]
  const { data } = await StarInfoApi.StarInfoCollectDetail(star?.id ?? 0)
  for (const list of Object.values(data ?? {})) expect(list.length).toBeGreaterThan(0)
  expect(data?.alarms?.every(({ starInfo }) => starInfo?.name === star?.name)).toBe(true)
  expect(data?.callShows?.every(({ businessInfo }) => businessInfo !== null)).toBe(true)
  const [{ query }] = await world.requests('/api/v2/a/idol/detail')
  expect(query.slice(0, 3)).toEqual([
    ['idol_id', '2'],
    ['height', '803'],
    ['width', '392'],
  ])
})
