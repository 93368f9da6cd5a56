/*
 * Lists the exchange rates and trades at one of them. The id of the chosen rate goes into exchange
 * with a number, and balances come back.
 */
import { EnergyExchangeRate } from '#business/bean/shop/EnergyExchangeRate.ts'
import { BalanceInfo } from '#business/bean/user/BalanceInfo.ts'
import { http } from '#common/http/HttpRequest.ts'
import { listOf } from '#platform'

/** The energy shop: energy for coins. */
export class PropStoreApi {
  static getEnergyList = () => http.get('/api/v1/a/pay/exchange_rates', listOf(EnergyExchangeRate, 'refuse'))

  static exchange = (rateId: string, num: number) =>
    http.post('/api/v1/u/pay/exchange', listOf(BalanceInfo, 'refuse'), { rate_id: rateId, num })
}
