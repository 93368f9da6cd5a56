import type { WelfareExchangeBean } from '#business/bean/welfare/WelfareExchangeBean.ts'
import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { WelfarePageReport } from '#business/report/welfare/WelfarePageReport.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { NetWorkUtils } from '#system/utils/NetWorkUtils.ts'

export const exchangeResult = {
  toysMissing: '1',
  tooEarly: '2',
  soldOut: '3',
  exchanged: '4',
  noAccount: '5',
  other: '6',
} as const

export function reportExchange(
  { id, name }: welfareItem,
  result: (typeof exchangeResult)[keyof typeof exchangeResult],
): void {
  WelfarePageReport.reportEx(7, { welfare_result: result, welfare_id: String(id), welfare_title: name })
}

/**
 * Gives toys for a reward: once, however often it is tapped before the answer is there. Tells the fan why it was refused.
 * Whatever came of it, the caller counts the toys anew.
 */
export const exchangeToys = AsyncLimitCall.wrap2(
  async (
    item: welfareItem,
    request: () => Promise<HttpResult<WelfareExchangeBean>>,
    onExchanged: (bean: WelfareExchangeBean | null) => void,
  ): Promise<void> => {
    const ask = async () => ((await NetWorkUtils.isNetActivity()) ? request() : null)
    // However quick the server is, the second half of a double tap must not exchange again.
    const result = await new LoadingWidget({ lingers: 300 }).during(ask())

    if (result === null) {
      reportExchange(item, exchangeResult.other)
      KToast.show(K.lottery_network_error_tip)
      return
    }
    if (!result.failed) {
      reportExchange(item, exchangeResult.exchanged)
      onExchanged(result.data)
    } else if (result.code === 2003) {
      reportExchange(item, exchangeResult.toysMissing)
      KToast.show('萌徒未集齐，收集更多萌徒再来吧')
    } else if (result.code === 2001) {
      reportExchange(item, exchangeResult.soldOut)
      EasyEvents.notify({ name: 'stateChanged', value: 5 })
    } else {
      reportExchange(item, exchangeResult.other)
      tellFailure(result)
    }
    serviceLocator.get(UserModel).tryRefreshMyBalance()
  },
  undefined,
)
