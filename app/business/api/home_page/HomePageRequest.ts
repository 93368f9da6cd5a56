/*
 * Fetches the blocks of the home tab, sending the screen's physical size along.
 */
import { HomePageDataV1 } from '#business/bean/home_page/HomePageDataV1.ts'
import { http } from '#common/http/HttpRequest.ts'
import { deviceSize } from '../deviceSize.ts'

export class HomePageRequest {
  static homePageData = () => http.get('/api/v2/a/home_list', HomePageDataV1, deviceSize())
}
