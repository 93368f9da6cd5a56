/*
 * Fetches one page of the mall's home, with 20 goods to a page unless told otherwise.
 */
import { CustomPageBean } from '#business/bean/custom_page/CustomPageBean.ts'
import { http } from '#common/http/HttpRequest.ts'

export class CustomPageRequest {
  customPage({ pageId, pageSize = 20 }: { pageId: number; pageSize?: number }) {
    return http.get('/api/v2/mall/home', CustomPageBean, { page: pageId, page_size: pageSize })
  }
}
