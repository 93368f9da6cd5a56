/*
 * Carries out one exchange of coins for energy, step by step: login, choice of a count, payment,
 * then the sight of success. A missing login or a dialog closed without a count ends it early,
 * without a request. The price is worked out once, so that the sum spent and the sum reported are
 * the same. The balance is refreshed after a failure as well as after a success.
 */
import type { RefObject } from 'react'
import { PropStoreApi } from '#business/api/shop/PropStoreApi.ts'
import type { EnergyExchangeRate } from '#business/bean/shop/EnergyExchangeRate.ts'
import { spend } from '#business/model/spend.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_energy_num } from '#business/report/shop/lumaroo_energy_num.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { unsure } from '#common/http/unsure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { showSurprisedView } from '../animation/showSurprisedView.tsx'
import { shopReport } from '../shopReport.ts'
import { ExchangeDialog } from './ExchangeDialog.tsx'
import { priceOf } from './priceOf.ts'
import { showPayFailureDialog } from './showPayFailureDialog.tsx'

/** From the tap on a rate until the energy has flown into its balance. */
export async function tryExchange(
  rate: EnergyExchangeRate,
  energyBalance: RefObject<HTMLElement | null>,
): Promise<void> {
  // Stands before the login check, so taps that get no further than the login or the dialog are
  // reported too.
  shopReport.onRate(2, rate.id)
  if (!LoginHelper.requireAccount({ title: '登录后即可购买', source: 15 })) return
  const count = await ExchangeDialog.show(rate).closed
  if (count === null) return

  const user = serviceLocator.get(UserModel)
  const loading = new LoadingWidget({ text: '兑换中...', lingers: 200 })
  const price = priceOf(rate, count)
  const request = async () => {
    const result = await PropStoreApi.exchange(String(rate.id), count)
    // An answer whose data is missing or empty delivered nothing, so it is handed on as a failure.
    return result.data?.length ? result : result.asFailure
  }
  const result = await loading.during(spend(user.purse('coin'), price, request))
  if (result.failed) {
    user.tryRefreshMyBalance()
    // These two codes leave the wording to tellFailure; a login that was closed gets no message at
    // all.
    if (result.code === unsure || result.code === 401) tellFailure(result)
    else if (!result.isLoginClosed) showPayFailureDialog()
    return
  }
  KToast.show('兑换成功', { inverseColor: true, gravity: 'bottom' })
  const isFlying = showSurprisedView(energyBalance.current, 10)
  shopReport.onRate(4, rate.id)
  lumaroo_energy_num.reportAll(6, price, rate.id)
  // Without a flight there is nothing to wait for, and the balance is refreshed at once.
  if (isFlying) await FutureUtil.wait(1656)
  user.tryRefreshMyBalance()
}
