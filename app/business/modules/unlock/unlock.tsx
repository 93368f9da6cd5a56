/*
 * Takes an item from a tap to its unlocking, by payment, by ad, or at once when it is free. A
 * payment passes the login, the price, the balance and a question before the request is sent, and
 * the first of these that fails ends in 'locked'. Both ways meet again in succeed and fail: the
 * first marks the item as owned and then shows the success dialog, the second tells the reason and
 * asks the server what is true. Dialogs go through ask, which also reports them.
 */
import { AdHelper } from '#business/ad/AdHelper.ts'
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import { canPay } from '#business/model/canPay.ts'
import { spend } from '#business/model/spend.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { toTasks } from '#business/route/toTasks.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { failureText } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { loadUnderDialog } from '#common/ui/dialog/loadUnderDialog.ts'
import { AskDialog } from '#common/ui/dialog/question/AskDialog.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import type { Question, Unlockable } from './Unlockable.ts'

/** How the success dialog was left: by its button, by its cross, or otherwise. */
type Unlocked = true | false | null

type Step = Parameters<Unlockable['report']>[1]

const shopSource = 6
/**
 * What differs between the two currencies. Here picture belongs to the button that pays, and
 * lacking to the dialog about too little.
 */
const currencies = {
  [UnlockType.Coin]: {
    name: '澄悦币',
    picture: 'mine_coin_ic',
    lacking: 'shop_failure_dialog_coin_ic',
    advice: (price: string) => (
      <>
        解锁需要消耗<em>{price}</em>澄悦币{'\n'}前往商店购买？
      </>
    ),
    way: '立即购买',
    colour: 'house',
  },
  [UnlockType.Energy]: {
    name: '澄悦能量',
    picture: 'alarm_unlock_btn_energy_ic',
    lacking: 'shop_failure_dialog_energy_ic',
    advice: (price: string) => (
      <>
        解锁需要消耗 <em>{price}</em> 澄悦能量{'\n'}快去做任务赚取吧
      </>
    ),
    way: '立即前往',
    colour: 'energy',
  },
} as const
/**
 * Narrows the types to the two that have a price, so that pay can look up the table without a
 * check.
 */
type Currency = keyof typeof currencies

/** Leads the fan to what they want, through login, price and ad; 'locked' when it stays locked. */
export async function unlock(item: Unlockable): Promise<Unlocked | 'locked'> {
  // Free items succeed without a dialog, a request or a call to own.
  if (item.type === UnlockType.Free) return true
  if (item.type === UnlockType.Ad) return watchAd(item)
  if (item.type === UnlockType.Coin || item.type === UnlockType.Energy) return pay(item, item.type)
  KToast.show('不支持该类型解锁', { inverseColor: true })
  return 'locked'
}

async function pay(item: Unlockable, type: Currency): Promise<Unlocked | 'locked'> {
  // After the login the fan taps again: it may be that account's already.
  const callback = (success: boolean) => {
    // Runs when the login has closed, long after pay has answered 'locked'; a login that was given
    // up changes nothing.
    if (success) void loadUnderDialog(item.recheck())
  }
  const source = item.loginSource[type]
  if (!LoginHelper.requireAccount({ title: '登录后即可解锁', source, callback })) return 'locked'
  const { price } = item
  // Nobody pays a price that they have not seen.
  if (price === null) {
    KToast.show('解锁失败')
    return 'locked'
  }
  // Has three answers: enough, too little, or null when the balance could not be learnt. Null must
  // be handled first, or it would pass for too little.
  const hasEnough = await canPay(type, price)
  if (hasEnough === null) {
    void item.recheck()
    return 'locked'
  }
  if (!hasEnough) return sendEarning(item, type, String(price))

  const { name, picture } = currencies[type]
  const { content, hasPicture } = item.confirmation
  const isAgreed = await ask(item, 2, {
    content: content(String(price), name),
    button: hasPicture ? pictured(picture, 40) : '立即解锁',
  })
  // Leaving the dialog by back gives null, which counts as a refusal like the cross.
  if (!isAgreed) return 'locked'

  const { before, after } = item.pause
  const waiting = new LoadingWidget({ text: '解锁中...', lingers: after })
  const user = serviceLocator.get(UserModel)
  // The request goes through spend together with its purse and price, so the balance is kept in
  // step with the payment.
  const request = () => spend(user.purse(type), price, item.request)
  // The first pause lies under the loading dialog too; the request starts only when it is over,
  // and the dialog lingers for the second.
  const result = await waiting.during(FutureUtil.wait(before).then(request))
  // Refreshed after a failure as well, since the server may have taken the price all the same.
  user.tryRefreshMyBalance()
  return result.success ? succeed(item) : fail(item, result)
}

/** There is too little to pay with: energy comes from tasks, coins from the shop. */
async function sendEarning(item: Unlockable, type: Currency, price: string): Promise<'locked'> {
  const { name, lacking, advice, way, colour } = currencies[type]
  const isGoing = await ask(item, 1, {
    heading: { picture: lacking, title: `${name}不足` },
    content: advice(price),
    button: { colour, children: way },
  })
  if (isGoing && type === UnlockType.Coin) {
    RouteToPage.toPage('/shop_page/main', { params: { from: shopSource } })
  } else if (isGoing) {
    toTasks(item.taskSource)
  }
  // Answers 'locked' even when the fan goes to earn or buy: the unlock is not taken up again, and
  // needs a new tap.
  return 'locked'
}

async function watchAd(item: Unlockable): Promise<Unlocked | 'locked'> {
  const isAgreed = await ask(item, 2, {
    content: '看广告即可解锁，是否解锁？',
    button: pictured('callshow_ad_unlock_ic', 30),
  })
  if (!isAgreed) return 'locked'
  const look = { inverseColor: item.hasWhiteAdToasts }
  const onLoadError = () => {
    KToast.show('视频加载失败', look)
    // An ad that does not load is reported as step 1 shown, the same row as for too little to pay
    // with.
    item.report(1, 1)
  }
  if (!(await AdHelper.showAdSimple({ scene: item.adScene, onLoadError }))) return 'locked'
  // Sent only once the ad has been seen, and without spend, as no purse is touched.
  const result = await item.request()
  return result.success ? succeed(item) : fail(item, result, look)
}

function succeed(item: Unlockable): Promise<Unlocked> {
  // Before the dialog, so the item is the fan's however the dialog is left. The result may thus be
  // false or null after a success, and callers must compare it with 'locked' rather than test its
  // truth.
  item.own()
  return ask(item, 3, item.success)
}

function fail(item: Unlockable, result: HttpResult<unknown>, look = {}): 'locked' {
  KToast.show(failureText(result, {}, '解锁失败'), look)
  // Not awaited: the failure is told at once, and the views follow later if the server did unlock
  // the item.
  void item.recheck()
  return 'locked'
}

/** Shows one step and tells the rows of what happens to it. */
async function ask(item: Unlockable, step: Step, dialog: Question): Promise<Unlocked> {
  item.report(1, step)
  const answer = (await AskDialog.show(dialog).closed) ?? null
  // The button reports 2 and the cross 3. A dialog left otherwise gives null and adds no second
  // row.
  if (answer !== null) item.report(answer ? 2 : 3, step)
  return answer
}

/**
 * The button's content, with a picture before the same words that the plain button has.
 */
const pictured = (picture: string, size: number) => ({
  children: (
    <>
      <Picture name={picture} width={size} />
      立即解锁
    </>
  ),
})
