/*
 * Decides what a tap on a reward leads to: a hint, the login, the page for support cards, or an
 * order right away. The stage and the limits are checked first, then the account, so that nobody
 * is asked to log in for a reward that is not to be had. An order runs through `exchangeToys`, its
 * outcome is told by a toast or an event, and the list is loaded again afterwards.
 */
import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import type { Answer } from '#business/base/answer/Answer.ts'
import type { WelfareListBean } from '#business/bean/welfare/WelfareListBean.ts'
import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { purseIn, spend } from '#business/model/spend.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { K } from '#resources/lang/K.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { exchangeResult, exchangeToys, reportExchange } from './exchangeToys.ts'
import { isSoldOut, isSupportCard, isUsedUp, stageOf } from './welfareStage.ts'

/** The fan wants one of the rewards. */
export function tapWelfare(item: welfareItem, welfares: Answer<WelfareListBean>): void {
  const stage = stageOf(item)
  if (stage === 'waiting') {
    reportExchange(item, exchangeResult.tooEarly)
    KToast.show(K.welfareExchangeError)
    return
  }
  // Nothing is said or reported for these.
  if (stage !== 'open' || isUsedUp(item) || isSoldOut(item)) return
  if (LoginHelper.isAccountLogin) {
    if (isSupportCard(item)) openCards(item)
    else exchange(item, welfares)
    return
  }

  reportExchange(item, exchangeResult.noAccount)
  // The account has toys of its own: the fan looks at them before they are spent.
  LoginHelper.showLoginUI({
    source: 11,
    callback(success) {
      // Only support cards go on after the login, as their page spends nothing by itself. Other
      // rewards need a second tap.
      if (success && isSupportCard(item)) openCards(item)
    },
  })
}

function openCards(item: welfareItem): void {
  RouteManager.instance.open({ load: () => import('./exchange_card/WalfareExchangeCardPage.tsx') }, { item })
}

function exchange(item: welfareItem, welfares: Answer<WelfareListBean>): void {
  // Whatever toys it costs, it can be had once less afterwards.
  const chances = purseIn(welfares, ({ list }) => {
    // What is left is the limit less what was had: 99 and 1 give 98. Without a known limit it is
    // null, not 0.
    const { userNum = null, userDoNum = null } = list?.find((each) => each?.id === item.id) ?? {}
    return userNum === null ? null : userNum - (userDoNum ?? 0)
  })
  const exchanged = exchangeToys(
    item,
    () => spend(chances, 1, () => WelfareRequest.exchange(item.id ?? 0)),
    (payload) => {
      // An answer without a reward in it can only be confirmed by a toast; which one depends on
      // the type of the tapped item.
      if (!payload?.welfare) {
        return KToast.show(item.type === 1 ? '兑换成功' : '兑换成功，福利已放入“我的福利”')
      }
      // Here the type of the reward received decides, not that of the tapped item.
      const isEnergy = payload.welfare.type === 1
      EasyEvents.notify({ name: 'stateChanged', value: isEnergy ? 4 : 6, payload })
    },
  )
  // Runs after refusals too, since the counts shown may be out of date by then.
  void exchanged.then(welfares.load)
}
