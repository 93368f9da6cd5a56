/*
 * Checks how the records read the server's JSON and write it again: what they refuse, what they
 * leave out and what survives the round trip. Several tests build a record, turn it into plain
 * JSON and compare that or read it back. Input has the JSON's keys, such as thumb_num, while
 * expectations on a record use its field names, such as thumbNum.
 */
import { expect, test, vi } from 'vitest'
import { renderHook } from 'vitest-browser-react'
import { type Readable, useRecord } from '#platform'
import { AlarmClock } from './alarm_clock/AlarmClock.ts'
import { Asset } from './alarm_clock/Asset.ts'
import { StarDetail } from './alarm_clock/StarDetail.ts'
import { UnlockType } from './alarm_clock/UnlockType.ts'
import { BusinessInfo, Status } from './callershow/BusinessInfo.ts'
import { CallShowEntity } from './callershow/CallShowEntity.ts'
import { CallShowSettingEntity } from './callershow/CallShowSettingEntity.ts'
import { CarefullyChosenResult } from './discover/CarefullyChosenResult.ts'
import { CarefullyFeedBean } from './discover/CarefullyFeedBean.ts'
import { LotteryInfoBean } from './lottery/LotteryInfoBean.ts'
import { GoodsDetailBean } from './mall/GoodsDetailBean.ts'
import { OrderInfo } from './mall/OrderInfo.ts'
import { WeChatPayInfo } from './mall/WeChatPayInfo.ts'
import { StarInfoDetail } from './star_info/StarInfoDetail.ts'
import { StarRankData } from './star_rank/StarRankData.ts'
import { UserTop } from './star_rank/UserTop.ts'
import { UserInfo } from './user/UserInfo.ts'
import { VideoItemBean } from './video/VideoItemBean.ts'
import { getWallTag } from './wallpaper/WallpaperDetail.ts'
import { Welfare } from './welfare/Welfare.ts'
import { welfareItem } from './welfare/welfareItem.ts'

/**
 * Going through a string runs `toJson` on nested records too, and drops undefined values.
 */
const written = (record: unknown) => JSON.parse(JSON.stringify(record))

test('an empty place in a list is kept, left out or refused, as its list has it', () => {
  const video = { video_id: 'a' }
  // This list keeps its null, so two entries stay two; the next one skips it, and two become one.
  expect(UserInfo.fromJson({ balance_info: [null, {}] }).balanceInfo).toHaveLength(2)
  expect(CarefullyChosenResult.fromJson({ list: [null, video] }).list).toHaveLength(1)
  expect(() => StarDetail.fromJson({ alarms: [null] })).toThrow()
  expect(() => StarInfoDetail.fromJson({ wallpapers: [null] })).toThrow()
})

// Values aren't converted: `GoodsDetailBean` declares its price as text, so the number 18 throws.
// The lottery row fails not for its empty pool but for the required `shufflingList` that it lacks.
test.each<[Readable, object]>([
  [VideoItemBean, { thumb_num: 5 }],
  [VideoItemBean, { labels: [null] }],
  [AlarmClock, { pay_money: '6' }],
  [AlarmClock, { duration: 6.5 }],
  [Asset, { user_id: 1 }],
  [GoodsDetailBean, { price: 18 }],
  [LotteryInfoBean, { pool: [] }],
  [UserTop, { top: [null] }],
  [Welfare, { DeletedAt: '2027-01-05' }],
])('%o refuses %j', (type, json) => {
  expect(() => type.fromJson(json)).toThrow(TypeError)
})

test('a video that takes over another says so to its views', async () => {
  const video = VideoItemBean.fromJson({ video_id: 'a', thumb_num: '7' })
  const { result } = await renderHook(() => useRecord(video).thumbNum)
  video.replace(VideoItemBean.fromJson({ video_id: 'a', thumb_num: '8' }))
  // The view may render again only after `replace` has returned, so the check repeats until it
  // passes.
  await vi.waitFor(() => expect(result.current).toBe('8'))
})

test('an alarm copied through its written form is nobody’s yet', () => {
  const alarm = AlarmClock.fromJson({ id: 7, pay_money: 6.5, unlock_type: 'Free', star_info: { id: 1 } })
  // Both are set on this object alone and must not get through the written form.
  Object.assign(alarm, { owned: true, localAlarmPath: '/a.mp3' })
  const copy = AlarmClock.fromJson(written(alarm))
  expect(copy).toMatchObject({ id: 7, payMoney: 6.5, owned: false, localAlarmPath: '', starInfo: { id: 1 } })
  // 'Free' with a capital matches no unlock type, so the copy is Unknown and not owned; 'free'
  // below is owned at once.
  expect([copy.unlockType, copy.isOwned]).toEqual([UnlockType.Unknown, false])
  expect(AlarmClock.fromJson({ unlock_type: 'free' }).isOwned).toBe(true)
  expect(written(new AlarmClock())).not.toHaveProperty('star_info')
})

test('a video keeps its price when a fresh copy without one takes its place', () => {
  const video = VideoItemBean.fromJson({ video_id: 'a', labels: [] })
  // An empty list of labels reads as null, yet is written as an empty list.
  expect([video.lables, written(video).labels]).toEqual([null, []])
  video.businessInfo = new BusinessInfo({ unlockIs: '1' })
  // The fresh copy brings new likes and labels but no price, so the one set above has to stay.
  video.replace(VideoItemBean.fromJson({ video_id: 'a', thumb_num: '8', labels: [{ start_at: 1 }] }))
  expect(video).toMatchObject({ thumbNum: '8', lables: [{ startAt: 1 }], businessInfo: { unlockIs: '1' } })
  const [first] = CarefullyFeedBean.covert([video], { termId: '3', termName: null })
  // The feed entry must hold the very same object, not a copy, so that a later `replace` shows
  // there too.
  expect(first.videoInfo).toBe(video)
})

test.each([
  ['1', 'coin', Status.Owned],
  ['0', 'coin', Status.NoOwned],
  ['0', 'free', Status.Owned],
  [null, 'free', Status.Unknown],
])('unlock_is %j of a %s caller show means %s', (unlock_is, unlock_type, status) => {
  expect(BusinessInfo.fromJson({ unlock_is, unlock_type }).status).toBe(status)
})

test('a caller show set on the phone comes back as it went', () => {
  const setting = new CallShowSettingEntity({ showEntity: new CallShowEntity({ contentDuration: 8.5 }) })
  // The status was never set: `toJson` fills in 1, while the absent ringtone is written as null.
  expect(written(setting)).toMatchObject({ status: 1, ringEntity: null })
  const back = CallShowSettingEntity.fromJson(written(setting))
  // Reading puts an empty ringtone in place of that null, so its fields can be reached without a
  // check.
  expect(back).toMatchObject({
    status: 1,
    showEntity: { contentDuration: 8.5 },
    ringtoneEntity: { ringName: null },
  })
  // An object without keys returns before the defaults are filled in, so even the status stays
  // null.
  expect(CallShowSettingEntity.fromJson({})).toMatchObject({ status: null, showEntity: null })
})

test('tag 0 alone marks a wallpaper as exclusive', () => {
  // The tag may stand anywhere in the list, but the text '0' isn't the number 0.
  expect([[2, 0], [1, 2], ['0'], [], null].map((tags) => getWallTag(tags, 0))).toEqual([
    true,
    false,
    false,
    false,
    false,
  ])
})

test('some fields are read but never written', () => {
  const period = written(StarRankData.fromJson({ id: 1, game: [{ type: 'qa' }] }))
  // An empty field is written as null here, so the missing `game` below is left out on purpose,
  // not for being empty.
  expect(period).toMatchObject({ id: 1, stars: null })
  expect(period).not.toHaveProperty('game')
  const item = written(welfareItem.fromJson({ id: 1, ss_at: 'soon', welfare_terms_type: 1 }))
  expect(Object.keys(item).filter((key) => /^(ss_at|welfare_terms)/.test(key))).toEqual([])
})

test('an order in the log shows no signature', () => {
  const args = new WeChatPayInfo({ appid: 'wx1', sign: 'C0FFEE' })
  // The template calls the order's `toString`, which in turn calls that of the payment arguments.
  expect(`${new OrderInfo({ orderNo: '7', args })}`).toMatch(/^OrderNumber: 7, WeChatPayInfo, appid: wx1,/)
  expect(`${args}`).not.toContain('C0FFEE')
  // Without arguments the key is left out altogether, not written as null.
  expect(written(new OrderInfo({ orderNo: '7' }))).toEqual({ order_no: '7' })
})
