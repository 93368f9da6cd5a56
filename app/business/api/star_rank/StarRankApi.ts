/*
 * Lists ranking periods with their stars and lets a fan give points through energy, a game or a
 * card. Those three ways answer alike and share one reader, which yields the points just given and
 * the total as a pair. Period ids and star ids are both plain numbers in starRankUserTop, so the
 * compiler won't notice if they are swapped.
 */
import { ExchangeRules } from '#business/bean/star_rank/ExchangeRules.ts'
import { PickMe } from '#business/bean/star_rank/PickMe.ts'
import { StarRankData } from '#business/bean/star_rank/StarRankData.ts'
import { StarRankList } from '#business/bean/star_rank/StarRankList.ts'
import { UserTop } from '#business/bean/star_rank/UserTop.ts'
import { http } from '#common/http/HttpRequest.ts'
import { integer, jsonObject, type Type } from '#platform'

/** The points just given, and all that the fan has given the star in this period. */
const givenPoints: Type<[points: number, totalPoints: number]> = {
  fromJson(json) {
    // The defaults turn a missing field into null, so missing and null take the same way out
    // below. A real 0 is kept.
    const { points = null, total_points = null } = jsonObject.fromJson(json)
    if (points === null || total_points === null) return [0, 0]
    return [integer.fromJson(points), integer.fromJson(total_points)]
  },
}

/** Ranking periods, and the ways to give a star points. */
export class StarRankApi {
  static starRankList = (page: number, size: number) =>
    http.get('/api/v2/pick/lists', StarRankList, { page, size })

  static starRankDetail = (id: number) => http.get('/api/v2/pick/detail', StarRankData, { id })

  static starRankExchangeRules = () => http.get('/api/v2/pick/exchange_rules', ExchangeRules)

  static starRankUserTop = (id: number, starId: number) =>
    http.get('/api/v2/a/pick/star/user_top', UserTop, { pick_id: id, star_id: starId })

  static starRankPickMe = (id: number) => http.get('/api/v2/a/pick/me', PickMe, { id })

  /**
   * Gives points although it is a GET, and is the one GET in this class marked isDeed.
   */
  static starRankPointGame = (starId: string, game: string, score: string) =>
    http.get('/api/v2/a/pick/point_game', givenPoints, { star_id: starId, game, score }, { isDeed: true })

  static starRankPointEnergy = (starId: number, energy: number, points: number) =>
    http.post('/api/v2/a/pick/exchange_points_energy', givenPoints, { star_id: starId, energy, points })

  static starRankCardExchangePoint = (starId: number, points: number, card: string) =>
    http.post('/api/v2/a/pick/exchange_points_card', givenPoints, { star_id: starId, points, card })
}
