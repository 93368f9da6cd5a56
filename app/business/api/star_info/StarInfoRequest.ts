/*
 * Fetches the overview of the stars, whose ids lead to their details.
 */
import { StarOverviewListBean } from '#business/bean/star_info/StarOverviewListBean.ts'
import { http } from '#common/http/HttpRequest.ts'

export class StarInfoRequest {
  static getStarOverviewList = () => http.get('/api/v2/idols', StarOverviewListBean)
}
