import { ZestyEnergyGet } from '#business/bean/shop/ZestyEnergyGet.ts'
import { ZestyEnergyInfo } from '#business/bean/shop/ZestyEnergyInfo.ts'
import { http } from '#common/http/HttpRequest.ts'
import { K } from '#resources/lang/K.ts'

/** The energy bubbles. */
export class ZestyEnergyRequest {
  static zestyInfo = () => http.get('/api/v1/a/home/reward/info', ZestyEnergyInfo)

  static getReward = (openNum: number) =>
    http.post(
      '/api/v1/a/home/reward/do',
      ZestyEnergyGet,
      { open_num: openNum },
      { title: K.homepageCoinLoginTips, noRepeatRequest: true },
    )
}
