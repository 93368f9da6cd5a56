/*
 * Pins down the usage rows that the reporters send, table by table. Each `cases` call registers
 * one test, whose operations run in order on reporters that live as long as the module, so a
 * source, product or id set by one operation can show up in the rows of the next. What is expected
 * is a base row plus the changes of the operation, compared as JSON text together with the table
 * name and the force flag. The last test logs in, so it has to stay behind the others, several of
 * which expect the code for no account.
 */
import { expect, test, vi } from 'vitest'
import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { BusinessInfo } from '#business/bean/callershow/BusinessInfo.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginType } from '#login'
import { serviceLocator } from '#platform'
import { allReported, host, logIn } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import type { ReportTable } from '#tellus'
import { RewardedAdsReport } from './ad/RewardedAdsReport.ts'
import { lumaroo_alarm_click } from './alarm_clock/lumaroo_alarm_click.ts'
import { lumaroo_alarm_list } from './alarm_clock/lumaroo_alarm_list.ts'
import { lumaroo_alarm_setting } from './alarm_clock/lumaroo_alarm_setting.ts'
import { lumaroo_alarm_unlock } from './alarm_clock/lumaroo_alarm_unlock.ts'
import { lumaroo_me_alarm } from './alarm_clock/lumaroo_me_alarm.ts'
import { CallShowDetailReport } from './callershow/CallShowDetailReport.ts'
import { CallShowMainReport } from './callershow/CallShowMainReport.ts'
import { CallShowSettingProcessReport } from './callershow/CallShowSettingProcessReport.ts'
import { lumaroo_callshow_unlock } from './callershow/lumaroo_callshow_unlock.ts'
import { MineCallShowReport } from './callershow/MineCallShowReport.ts'
import { GuideReport } from './guide/GuideReport.ts'
import { lumaroo_me_order } from './mall/lumaroo_me_order.ts'
import { ReportHolder } from './ReportHolder.ts'
import { lumaroo_store } from './shop/lumaroo_store.ts'
import { VideoDetailReport } from './video/VideoDetailReport.ts'

/** What an operation changes in the row of its table. */
type Case = [operation: () => void, changes: Record<string, string | number | null>]

/**
 * As text, two rows differ when their keys come in another order, or when a 5 turns into '5'.
 * Comparing objects with `toEqual` would miss the order.
 */
const rows = () => allReported().map((row) => JSON.stringify(row))

/** Each operation, in turn, sends one row with all keys of its table, in order. */
function cases(tableName: ReportTable, row: Case[1], operations: Case[], { isForce = false } = {}) {
  // Only registered here. The operations run when the test does, so nothing they set exists yet
  // while the module loads.
  test(tableName, () => {
    // Rows left by earlier tests would otherwise be counted as the first ones of this test.
    host.traffic.length = 0
    // All operations run before the rows are read and nothing is awaited, so a reporter that sends
    // later fails here. State carries over, so moving an operation can change the rows after it.
    for (const [operation] of operations) operation()
    // Spreading `changes` over `row` keeps the key positions of `row`. The base row must therefore
    // list the keys in the order of the table, with `action: null` just holding its place, while
    // `changes` may use any order. The arrays must also match in length, so an operation that
    // sends no row, or two, fails as well.
    expect(rows()).toEqual(
      operations.map(([, changes]) => JSON.stringify({ tableName, data: { ...row, ...changes }, isForce })),
    )
  })
}

const home = ReportHolder.homePage()
// Actions go out in two forms: `setNormalAction('17')` and `clickTask()` send text, while the rows
// with details send numbers such as 5. Numeric ids become text, so alarm 3 is '3'. `log_on` is 1
// because there is no account login yet.
cases(
  'lumaroo_mainpage',
  {
    log_on: 1,
    banner_id: '',
    feature_id: '',
    alarm_id: '',
    alarm_name: '',
    alarm_price: '',
    wallpaper_id: '',
    red_num: '',
    star_id: '',
    json_id: '',
    lunbo_id: '',
    total_coin: '0',
    action: null,
  },
  [
    [() => home.setNormalAction('17'), { action: '17' }],
    [() => home.clickTask(), { action: '30' }],
    [() => home.clickStarTeam(), { action: '29' }],
    [() => home.tapRecommend('v1'), { action: 5, banner_id: 'v1' }],
    [() => home.tapHighlights('v2'), { action: 7, feature_id: 'v2' }],
    [() => home.playOrSetAlarm(true, 3, '早安'), { action: 9, alarm_id: '3', alarm_name: '早安' }],
    [() => home.playOrSetAlarm(false, 3, '早安'), { action: 10, alarm_id: '3', alarm_name: '早安' }],
    [() => home.tapWallpaper(7), { action: 15, wallpaper_id: '7' }],
    [() => home.clickChatIcon(2), { action: 25, red_num: '2' }],
    [() => home.showChatNotify('s', 't'), { action: 26, star_id: 's', json_id: 't' }],
    [() => home.clickChatNotify('s', 't'), { action: 27, star_id: 's', json_id: 't' }],
    [() => home.clickSwipe(4), { action: 28, lunbo_id: '4' }],
  ],
)

const custom = ReportHolder.customPageReport
// Goods without an id send null, which differs from the '0' in rows that are not about goods.
cases('lumaroo_startool_list', { action: null, banner_id: '0', product_id: '0', product_title: '0' }, [
  [() => custom.showPage(), { action: 1 }],
  [() => custom.clickAlarm(), { action: 2 }],
  [() => custom.clickWallpaper(), { action: 3 }],
  [() => custom.clickCallShow(), { action: 4 }],
  [() => custom.clickBanner({ bannerId: 8 }), { action: 5, banner_id: '8' }],
  [
    () => custom.clickGoods({ productId: 9, productTitle: 'x' }),
    { action: 6, product_id: '9', product_title: 'x' },
  ],
  [() => custom.clickGoods({ productTitle: 'x' }), { action: 6, product_id: null, product_title: 'x' }],
])

const task = ReportHolder.taskPage()
const theTask = { task_id: '12', task_title: '签到', task_coin: 30 }
// The base row has the source that the second operation sets, so the first one expects null.
// `backPage([3, 7], 4)` sends the length of the list, 2, as `task_finished` and joins the list to
// '3,7'; a null list counts as 0 and leaves the detail at '9999'. `coin_type` is 1 for a doubled
// reward and 2 otherwise.
cases(
  'lumaroo_tasklist',
  {
    task_id: '0',
    task_title: '0',
    task_coin: 0,
    task_finished: 9999,
    coin_type: 0,
    ad_result: 0,
    task_finisheddetail: '9999',
    invite: 0,
    coin_gettotal: 0,
    source: 5,
    action: null,
  },
  [
    [() => task.showPage(), { source: null, action: 1 }],
    [
      () => {
        task.setSource(5)
        // Stored for later rows, not for this one: `clickZesty` and `clickZestyBar` still send the
        // defaults, and the task first appears with `toTargetPage`.
        task.setTaskData(12, '签到', 30)
        task.clickZesty()
      },
      { action: 2 },
    ],
    [() => task.clickZestyBar(), { action: 3 }],
    [() => task.toTargetPage(), { ...theTask, action: 4 }],
    [() => task.clickReward(), { ...theTask, coin_type: 2, action: 5 }],
    [() => task.clickReward({ taskIsDouble: true }), { ...theTask, coin_type: 1, action: 5 }],
    [() => task.backPage([3, 7], 4), { task_finished: 2, task_finisheddetail: '3,7', invite: 4, action: 6 }],
    [() => task.backPage(null, 0), { task_finished: 0, action: 6 }],
    [
      () => task.rewardResult(true, 60, { taskIsDouble: true }),
      { ...theTask, coin_type: 1, coin_gettotal: 60, action: 7 },
    ],
    [() => task.rewardResult(false, 0), { ...theTask, coin_type: 2, action: 8 }],
  ],
)

const double = ReportHolder.taskDoubleReward()
cases('lumaroo_task_double', { ...theTask, fail_reason: 0, action: null }, [
  [
    () => {
      // Once is enough, as the operations below send the same task. The id 12 goes out as '12',
      // while the 30 coins stay a number.
      double.setTaskData(12, '签到', 30)
      double.showPage()
    },
    { action: 1 },
  ],
  [() => double.clickAd(), { action: 2 }],
  [() => double.adCompleted(), { action: 3 }],
  [() => double.rewardSuccess(), { action: 4 }],
  [() => double.rewardFail(802), { fail_reason: 802, action: 5 }],
])

const product = { productId: '6', productTitle: '手环', productPrice: '¥ 9.90' }
const productKeys = { product_id: '6', product_title: '手环', product_price: '¥ 9.90' }
/**
 * Text keys without a default are sent as null while no product is set; they are not left out.
 */
const noProduct = { product_id: null, product_title: null, product_price: null }

const detail = ReportHolder.goodsDetailReport
// Source and product are null in the first row and stay once set. `login` is not kept: the 1 goes
// with the buy row, and the closing row is back at 0.
cases('lumaroo_product_detail', { action: null, source: 2, ...productKeys, login: 0 }, [
  [() => detail.showPage(), { action: 1, source: null, ...noProduct }],
  [
    () => {
      detail.setSource(2)
      detail.setProductId(product)
      detail.clickBuy(1)
    },
    { action: 2, login: 1 },
  ],
  [() => detail.closePage(), { action: 3 }],
])

const select = ReportHolder.goodsSelectReport
const sku = { skuId: '61', skuTitle: '红', skuPrice: '9.9' }
const skuKeys = { sku_id: '61', sku_title: '红', sku_price: '9.9' }
const noSku = { sku_id: '0', sku_title: '0', sku_price: '0' }
// A sku belongs to one call only. After four rows with '61' the closing row is back at '0',
// whereas the product, set once, is in all of them.
cases('lumaroo_product_choose', { action: null, ...productKeys, ...noSku }, [
  [
    () => {
      select.setProductId(product)
      select.showPage()
    },
    { action: 1 },
  ],
  [() => select.selectChildItem(sku), { action: 2, ...skuKeys }],
  [() => select.clickIncrease(sku), { action: 3, ...skuKeys }],
  [() => select.clickDecrease(sku), { action: 4, ...skuKeys }],
  [() => select.clickBuy(sku), { action: 5, ...skuKeys }],
  [() => select.closePage(), { action: 6 }],
])

const order = ReportHolder.goodsOrderReport
// Here the sku is stored, so it is part of the base row. A text passed with a success is dropped:
// 'ignored' must not replace the '9999'. A failure sends 2 with its text, in `pay_result` or
// `submit_result`, and the other of these two stays at 99.
cases(
  'lumaroo_product_order',
  {
    action: null,
    ...productKeys,
    ...skuKeys,
    total_price: '19.80',
    submit_result: 99,
    error: '9999',
    pay_result: 99,
  },
  [
    [
      () => {
        order.setProductId(product)
        // The sum is passed in ready made and lands in `total_price`; the reporter doesn't work it
        // out from `skuPrice`.
        order.setSku({ ...sku, skuSumPrice: '19.80' })
        order.showPageSuccess()
      },
      { action: 1 },
    ],
    [() => order.clickAddAddress(), { action: 2 }],
    [() => order.clickCommitOrder(), { action: 3 }],
    [() => order.closePage(), { action: 4 }],
    [() => order.payResult(true, 'ignored'), { action: 5, pay_result: 1 }],
    [() => order.payResult(false, '支付失败'), { action: 5, error: '支付失败', pay_result: 2 }],
    [() => order.showPage(), { action: 6 }],
    [() => order.showPageError('网络异常'), { action: 7, error: '网络异常' }],
    [() => order.commitOrderResult(true, 'ignored'), { action: 8, submit_result: 1 }],
    [() => order.commitOrderResult(false, '售罄'), { action: 8, submit_result: 2, error: '售罄' }],
  ],
)

const address = ReportHolder.goodsAddressReport
// One `setType` serves all seven rows. The two results of saving differ only in the action, 6 or
// 7.
cases('lumaroo_product_address', { action: null, type1: 1 }, [
  [
    () => {
      address.setType({ type: 1 })
      address.showPage()
    },
    { action: 1 },
  ],
  [() => address.clickSave(), { action: 2 }],
  [() => address.clickSetDefault(), { action: 3 }],
  [() => address.clickCancelDefault(), { action: 4 }],
  [() => address.closePage(), { action: 5 }],
  [() => address.saveResult(true), { action: 6 }],
  [() => address.saveResult(false), { action: 7 }],
])

const contacts = ReportHolder.chatContactPage()
cases('lumaroo_message_list', { star_id: '', json_id: '', login_type: 1, action: null }, [
  [() => contacts.showPage(), { action: 1 }],
  [() => contacts.clickStar('s', 't'), { star_id: 's', json_id: 't', action: 3 }],
  [() => contacts.closePage(), { action: 6 }],
])

const chat = ReportHolder.chatMsgPage()
// The star given to `init` wins over the one passed with a tap: `clickReply('other', 't')` still
// sends 's', and only 't' is taken from the call. The first row goes out before `init`, so its
// star and source are null.
cases('lumaroo_message_detail', { star_id: 's', json_id: '', source: 3, login_type: 1, action: null }, [
  [() => chat.showPage(), { star_id: null, source: null, action: 1 }],
  [
    () => {
      chat.init(3, 's')
      chat.clickReply('other', 't')
    },
    { json_id: 't', action: 3 },
  ],
  [() => chat.clickSend('other', 't'), { json_id: 't', action: 5 }],
  [() => chat.closePage(), { action: 8 }],
])

const certification = ReportHolder.topicCertReport
// The source is null until `init(2)` and accompanies the actions after it.
cases('lumaroo_bind_phone_number', { source: 2, action: null }, [
  [() => certification.setAction(1), { source: null, action: 1 }],
  [
    () => {
      certification.init(2)
      certification.setAction(8)
    },
    { action: 8 },
  ],
])
// This table and the next three have no key besides `action`, so their base rows are empty.
cases('lumaroo_notice_list', {}, [[() => ReportHolder.topicMessageReport.setAction(2), { action: 2 }]])
cases('lumaroo_notice_comment_list', {}, [
  [() => ReportHolder.topicReceivedCommentReport.setAction(4), { action: 4 }],
])
cases('lumaroo_notice_thumb_list', {}, [
  [() => ReportHolder.topicReceivedFavourReport.setAction(2), { action: 2 }],
])
cases('lumaroo_personal_profile', {}, [[() => ReportHolder.topicMineEditReport.setAction(5), { action: 5 }]])

const wallpapers = ReportHolder.wallpaperMain()
// The flag picks the action: true gives 2, false gives 3, both with the id 7 as '7'.
cases('lumaroo_wallpaper_list', { wallpaper_id: '', source: 2, action: null }, [
  [() => wallpapers.setAction(1), { source: null, action: 1 }],
  [
    () => {
      wallpapers.setSource(2)
      wallpapers.setTapTodayItem(true, 7)
    },
    { wallpaper_id: '7', action: 2 },
  ],
  [() => wallpapers.setTapTodayItem(false, 7), { wallpaper_id: '7', action: 3 }],
])

const wallpaper = ReportHolder.wallpaperDetail()
// The source is kept but the wallpaper id is not: `setAction(3)` sends '' right after
// `showPage(7)`. `authority` is 1 for true, 2 for false, and 99 when that argument is left out.
cases('lumaroo_wallpaper_detail', { wallpaper_id: '7', authority: 99, source: 4, action: null }, [
  [
    () => {
      wallpaper.setSource(4)
      wallpaper.showPage(7)
    },
    { action: 1 },
  ],
  [() => wallpaper.setAction(3), { wallpaper_id: '', action: 3 }],
  [() => wallpaper.saveAction(4, 7, true), { authority: 1, action: 4 }],
  [() => wallpaper.saveAction(4, 7, false), { authority: 2, action: 4 }],
  [() => wallpaper.saveAction(5, 7), { action: 5 }],
  [() => wallpaper.permissionAction(8, 7), { action: 8 }],
  [() => wallpaper.wallpaperAction(16, 7), { action: 16 }],
])

cases('lumaroo_callshow', { action: null, source: 1, callshow_title: '9999', callshow_id: '9999' }, [
  [() => CallShowMainReport.reportEx(1), { action: 1 }],
  [
    () => {
      // This is a static field, so the 3 stays after this test. The operation above needs the
      // initial 1 and has to run first.
      CallShowMainReport.sourceType = 3
      CallShowMainReport.reportEx(2, { id: 'v', title: '来电' })
    },
    { action: 2, source: 3, callshow_title: '来电', callshow_id: 'v' },
  ],
])

cases(
  'lumaroo_callshow_detail',
  {
    action: null,
    source: 1,
    callshow_id: '9999',
    callshow_title: '9999',
    callshow_type: 0,
    callshow_state: 0,
    callshow_num: '0',
  },
  [
    [
      () => {
        // Repeated ids count once: 'a', 'b', 'a' make '2' in the row of action 9. That row also
        // starts the count afresh, so the same call right after it sends '0'. Action 4 neither
        // tells the count nor resets it.
        for (const id of ['a', 'b', 'a']) CallShowDetailReport.addId(id)
        CallShowDetailReport.reportEx(4, 1, { callShowId: 'a', callShowTitle: '来电', type: 3, state: 2 })
      },
      { action: 4, callshow_id: 'a', callshow_title: '来电', callshow_type: 3, callshow_state: 2 },
    ],
    [() => CallShowDetailReport.reportEx(9, 1), { action: 9, callshow_num: '2' }],
    [() => CallShowDetailReport.reportEx(9, 1), { action: 9, callshow_num: '0' }],
  ],
)

cases('lumaroo_callshow_settingprocess', { action: null, fail_type: 99, permission: '9999' }, [
  [() => CallShowSettingProcessReport.reportEx(1), { action: 1 }],
  [
    () => CallShowSettingProcessReport.reportEx(3, { failType: 1, permission: '3,5' }),
    { action: 3, fail_type: 1, permission: '3,5' },
  ],
])

// Counts and titles belong to a single call: the second row is back at '0' for both counts.
cases(
  'lumaroo_mycallshow',
  {
    action: null,
    source: 2,
    callshow_title: '9999',
    callshow_id: '9999',
    callshow_settingnum: '0',
    callshow_totalnum: '0',
  },
  [
    [
      () => MineCallShowReport.reportEx(1, 2, { callShowSettingNum: '1', callShowTotalNum: '5' }),
      { action: 1, callshow_settingnum: '1', callshow_totalnum: '5' },
    ],
    [
      () => MineCallShowReport.reportEx(3, 2, { callShowId: 'v', callShowTitle: '来电' }),
      { action: 3, callshow_title: '来电', callshow_id: 'v' },
    ],
  ],
)

// The arguments go by position: action, video type, screen type, source, video id, whether it is
// new, stay time and net. The flag becomes 1 for true and 2 for false. Term id and name are
// optional and stay '' when left out.
cases(
  'lumaroo_video_detail',
  {
    action: null,
    video_type: 2,
    screen_type: 1,
    source: 4,
    video_id: 'v',
    term_id: '',
    term_name: '',
    new: 2,
    staytime: '0',
    net: 3,
  },
  [
    [() => VideoDetailReport.reportEx(1, 2, 1, 4, 'v', false, '0', 3), { action: 1 }],
    [
      () => VideoDetailReport.reportEx(10, 2, 1, 4, 'v', true, '12', 3, { termId: '5', termName: '夏夜' }),
      { action: 10, term_id: '5', term_name: '夏夜', new: 1, staytime: '12' },
    ],
  ],
)

// A null counts as not given, so `order_num` stays '', while '0.0' is a value like any other and
// is sent.
cases('lumaroo_me_order', { action: null, order_num: '', order_num_done: '', order_price: '' }, [
  [() => lumaroo_me_order.reportAll(1), { action: 1 }],
  [
    () => lumaroo_me_order.reportEx(3, { order_price: '0.0', order_num: null }),
    { action: 3, order_price: '0.0' },
  ],
])

// The action comes first in the call but last in the row; the different numbers 2 and 3 would
// reveal a swap.
cases('lumaroo_new_user_guide', { guide_type: 3, action: null }, [
  [() => GuideReport.reportEx(2, 3), { action: 2 }],
])

// The force flag is compared along with the data, so a reporter that loses it fails even when its
// keys are right.
cases(
  'lumaroo_rewarded_ads',
  { action: null, scene: 0 },
  [
    [() => RewardedAdsReport.reportAll(1), { action: 1 }],
    [() => RewardedAdsReport.reportAll(4, { scene: 3 }), { action: 4, scene: 3 }],
  ],
  { isForce: true },
)

/**
 * The type codes depend on the table: an alarm for coins is 3 in `lumaroo_alarm_click` but 2 in
 * `lumaroo_alarm_unlock`, and one for energy is 4 and 3. Without `payMoney` the price is sent as
 * '0'.
 */
const bought = new AlarmClock({ id: 12, mainTitle: '早安', payMoney: 6, unlockTypeText: 'coin' })
const dear = new AlarmClock({ id: 13, unlockTypeText: 'energy' })
const free = new AlarmClock({ id: 14, unlockTypeText: 'free' })
const noAlarm = { alarm_id: '', alarm_title: '' }
cases(
  'lumaroo_alarm_click',
  {
    action: 1,
    alarm_state: 1,
    alarm_type: 3,
    source: 2,
    alarm_id: '12',
    alarm_title: '早安',
    alarm_price: '6',
  },
  [
    [
      () => {
        // Owned alarms are keyed by the id as text. This one gives `alarm_state` 1, while `dear`,
        // which is never added, gives 2.
        serviceLocator.get(UserModel).ownedAlarms.set('12', bought)
        lumaroo_alarm_click.reportAll(1, 2, bought)
      },
      {},
    ],
    [
      () => {
        lumaroo_alarm_click.reportAll(2, 5, dear)
        // Must send nothing: the operation is allowed one row, and `dear` has already used it.
        lumaroo_alarm_click.reportAll(2, 5, null)
      },
      { action: 2, alarm_state: 2, alarm_type: 4, source: 5, ...noAlarm, alarm_id: '13', alarm_price: '0' },
    ],
  ],
  { isForce: true },
)
cases(
  'lumaroo_alarm_unlock',
  { alarm_type: 2, action: 1, pop_type: 2, alarm_id: '12', alarm_title: '早安', alarm_price: '6' },
  [
    [() => lumaroo_alarm_unlock.reportAll(1, 2, bought), {}],
    [
      () => {
        // Three calls but one expected row, that of `dear`. Neither the free alarm nor null may
        // send any.
        for (const alarm of [free, null, dear]) lumaroo_alarm_unlock.reportAll(3, 1, alarm)
      },
      { alarm_type: 3, action: 3, pop_type: 1, alarm_id: '13', alarm_title: '', alarm_price: '0' },
    ],
  ],
  { isForce: true },
)
// What is not named keeps its default, as `source` does with -1, and a null title is sent as ''.
cases('lumaroo_alarm_setting', { action: 2, source: -1, source2: -1, ...noAlarm }, [
  [
    () => lumaroo_alarm_setting.reportAll(2, { source2: 1, alarm_id: '7', alarm_title: null }),
    { source2: 1, alarm_id: '7' },
  ],
])
// `login` is not passed in; the reporter adds it by itself.
cases(
  'lumaroo_alarm_list',
  { action: 1, source: -1, login: 1, collection_id: '', collection_title: '', ...noAlarm },
  [[() => lumaroo_alarm_list.reportAll(1, { source: 3 }), { source: 3 }]],
)
cases('lumaroo_me_alarm', { action: 7, num: '', alarm_id: '', title: '', login: 1, source: -1 }, [
  [() => lumaroo_me_alarm.reportAll(7, { num: '2' }), { num: '2' }],
])
cases(
  'lumaroo_store',
  { action: 1, product_id: 9999, product_type: 0, source: 6 },
  [[() => lumaroo_store.reportAll(1, { source: 6 }), {}]],
  { isForce: true },
)

const show = new VideoItemBean({ videoId: 'v1', name: '来电' })
cases(
  'lumaroo_callshow_unlock',
  {
    callshow_type: 1,
    action: 2,
    pop_type: 3,
    callshow_id: 'v1',
    callshow_title: '来电',
    callshow_price: '0',
  },
  [
    [
      () => {
        // The same video is reported with three kinds of business info and only one row is
        // expected, so two of these calls have to stay silent.
        for (const unlock_type of [null, 'free', 'ad']) {
          show.businessInfo = unlock_type === null ? null : BusinessInfo.fromJson({ unlock_type })
          lumaroo_callshow_unlock.reportAll(2, 3, show)
        }
      },
      {},
    ],
  ],
  { isForce: true },
)

test('the home page is told once the balance is known, and rows say how the fan is logged in', async () => {
  const sent = () => rows().map((row) => JSON.parse(row).data)
  host.traffic.length = 0
  // Not awaited, because the row depends on the event that is sent further down.
  void home.showHomePage()
  // Gives a row that is sent too early the time to show up before the check for none.
  await new Promise((resolve) => setTimeout(resolve, 150))
  expect(sent()).toEqual([])

  EasyEvents.notify({ name: 'user_info', payload: Object.assign(new UserModel(), { energy: 12 }) })
  // The row may come some time after the event, so the check is repeated until it holds.
  // `toMatchObject` looks only at the keys given, but the array must still have exactly one row.
  await vi.waitFor(() => expect(sent()).toMatchObject([{ action: '19', total_coin: '12', log_on: 1 }]))

  await logIn()
  // A balance below zero is told as '0', so -5 never reaches a row.
  EasyEvents.notify({ name: 'user_info', payload: Object.assign(new UserModel(), { energy: -5 }) })
  // Emptied only now, after the login and the event, so that the next three calls account for all
  // rows.
  host.traffic.length = 0
  home.clickTask()
  contacts.showPage()
  chat.showPage()
  expect(sent()).toMatchObject([{ total_coin: '0', log_on: 2 }, { login_type: 2 }, { login_type: 2 }])

  // The second account tells the codings apart: `loginCode` gives 2 for any account, while
  // `loginTypeCode` gives 3 for WeChat, as this table expects.
  await logIn(LoginType.weChat)
  lumaroo_alarm_list.reportAll(10)
  expect(sent().at(-1)).toMatchObject({ action: 10, login: 3 })
})
