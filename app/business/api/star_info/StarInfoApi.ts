/*
 * Fetches one star's details for a given screen size, cut to whole numbers: a height of 803.6 is
 * sent as 803.
 */
import { StarInfoDetail } from '#business/bean/star_info/StarInfoDetail.ts'
import { http } from '#common/http/HttpRequest.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'

export class StarInfoApi {
  static StarInfoCollectDetail = (starId: number) =>
    http.get('/api/v2/a/idol/detail', StarInfoDetail, {
      idol_id: starId,
      height: Math.trunc(ScreenUtil.height),
      width: Math.trunc(ScreenUtil.width),
    })
}
