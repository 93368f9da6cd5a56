import { expect, test, vi } from 'vitest'
import { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { openMyAlarmClocks } from '#business/modules/alarm_clock/openMyAlarmClocks.ts'
import { openStarRankVotePage } from '#business/modules/star_rank/vote/openStarRankVotePage.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { rootNavigator } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { host, openPage, world } from '#sandbox/testing.ts'

const openWelfare = () =>
  RouteManager.instance.open({ load: () => import('#business/modules/mine/welfare/MyWelfarePage.tsx') }, {})

test.for([
  ['the fan’s alarms', '/api/v1/a/user/my_unlock_alarms', () => openMyAlarmClocks(2)],
  ['the fan’s caller shows', '/api/v1/a/call_show/unlock_list', () => openPage('/call_show/mine')],
  ['the fan’s rewards', '/api/v1/u/welfare/have_list', openWelfare],
  ['the list of periods', '/api/v2/pick/lists', () => openPage('/star_rank/main')],
  ['a period', '/api/v2/pick/detail', () => openPage('/star_rank/detail', { id: 12 })],
  [
    'a star’s vote page',
    '/api/v2/a/pick/star/user_top',
    () => openStarRankVotePage(new StarRankInfo({ id: 1, pickId: 12 })),
  ],
  ['a post', '/api/v1/a/post/comments', () => openPage('/topic/detail', { post_id: '1' })],
  ['a member’s page', '/api/v1/u/post/user_list', () => openPage('/topic/mine', { userid: '10001' })],
  ['the blind boxes', '/api/v1/a/lottery/info', () => openPage('/lottery/main')],
] as const)('%s: loaded anew for who comes back after hours or from a page above', async ([, path, open]) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const stayAwayForHours = () => {
    host.visibility.set('background')
    vi.setSystemTime(Date.now() + 2 * 3_600_000)
    host.visibility.set('foreground')
  }
  const isAsked = () => vi.waitFor(async () => expect(await world.requests(path)).not.toEqual([]))
  const forget = async () => {
    await answered()
    await world.reset()
  }
  await openPage('/mine_page/main')
  await open()
  await isAsked()
  await forget()
  stayAwayForHours()
  await isAsked()

  const above = rootNavigator.push(() => null)
  await forget()
  stayAwayForHours()
  await answered()
  expect(await world.requests(path)).toEqual([])
  above.close()
  await isAsked()
})
