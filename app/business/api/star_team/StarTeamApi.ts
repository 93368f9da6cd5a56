/*
 * Covers what a web game needs from the server: props, power and paying to go on. Props and power
 * are kept per game, so their calls name the game. Reviving takes two steps on one path, a GET for
 * the price and a POST that pays it.
 */
import { GamePowerInfo } from '#business/bean/star_team/GamePowerInfo.ts'
import { GamePropInfo } from '#business/bean/star_team/GamePropInfo.ts'
import { StarTeamCostMoney } from '#business/bean/star_team/StarTeamCostMoney.ts'
import { http } from '#common/http/HttpRequest.ts'
import { listOf } from '#platform'

/** What the web games of the ranking buy and use up. */
export class StarTeamApi {
  static propInfo = (game: string) =>
    http.get('/api/v1/a/game/prop', listOf(GamePropInfo, 'refuse'), { game })

  static buyProp = (game: string, propId: number) =>
    http.post('/api/v1/a/game/buy_prop', GamePropInfo, { game, prop_id: propId })

  static powerInfo = (game: string) => http.get('/api/v1/a/game/power', GamePowerInfo, { game })

  static buyPower = (game: string, { buyNum = 1 } = {}) =>
    http.post('/api/v1/a/game/buy_power', GamePowerInfo, { game, num: buyNum })

  /**
   * Posts to the path that powerInfo reads, so the method alone decides between looking and
   * spending.
   */
  static costPower = (game: string, { costNum = 1 } = {}) =>
    http.post('/api/v1/a/game/power', GamePowerInfo, { game, num: costNum })

  /** The price, to be paid with `costToRevive`. */
  static preCostToRevive = (source: string) =>
    http.get('/api/v1/a/spend_money', StarTeamCostMoney, { source }, { isDeed: true })

  /**
   * Only the source is sent back; the price shown to the fan isn't part of the form.
   */
  static costToRevive = ({ source }: StarTeamCostMoney) =>
    http.post('/api/v1/a/spend_money', StarTeamCostMoney, { source })
}
