import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { K } from '#resources/lang/K.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { exchangeResult, exchangeToys, reportExchange } from './exchangeToys.ts'
import { isSoldOut, isSupportCard, isUsedUp, stageOf } from './welfareStage.ts'

/** The fan wants a reward. */
export function tapWelfare(item: welfareItem): void {
  const stage = stageOf(item)
  if (stage === 'waiting') {
    reportExchange(item, exchangeResult.tooEarly)
    KToast.show(K.welfareExchangeError)
    return
  }
  if (stage !== 'open' || isUsedUp(item) || isSoldOut(item)) return
  if (LoginHelper.isAccountLogin) {
    exchange(item)
    return
  }

  reportExchange(item, exchangeResult.noAccount)
  LoginHelper.showLoginUI({
    source: 11,
    callback(success) {
      if (!success) return
      // The account has toys and free boxes of its own.
      EasyEvents.notify({ name: 'forceRefreshLotteryRequest' })
      exchange(item)
    },
  })
}

function exchange(item: welfareItem): void {
  if (isSupportCard(item)) {
    RouteManager.instance.open(
      { load: () => import('./exchange_card/WalfareExchangeCardPage.tsx') },
      { item },
    )
    return
  }
  void exchangeToys(
    item,
    () => WelfareRequest.exchange(item.id ?? 0),
    (payload) => {
      if (!payload?.welfare) return KToast.show('兑换成功')
      const isEnergy = payload.welfare.type === 1
      EasyEvents.notify({ name: 'stateChanged', value: isEnergy ? 4 : 6, payload })
    },
  )
}
