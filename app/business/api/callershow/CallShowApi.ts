import { callShowVideo, ownedCallShowVideo } from '#business/bean/callershow/callShowVideo.ts'
import { http } from '#common/http/HttpRequest.ts'
import { text } from '#platform'
import { listUnder } from '../listUnder.ts'

/** Star videos for incoming calls. */
export class CallShowApi {
  static list = (page: number) =>
    http.get('/api/v2/a/call_show/list', listUnder('list', callShowVideo), { page })

  static unlockList(page: number, { noLogin = false } = {}) {
    const owned = listUnder('list', ownedCallShowVideo, { optional: true })
    return http.get('/api/v1/a/call_show/unlock_list', owned, { page }, { noLogin })
  }

  static unlock = (id: string) => http.post('/api/v1/a/video/unlock', text, { id })
}
