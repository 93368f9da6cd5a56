import { UploadPre } from '#business/bean/community/UploadPre.ts'
import { http } from '#common/http/HttpRequest.ts'
import { raw } from '#platform'

/** The community. */
export class TopicApi {
  /** Prepares an upload; `fileName` holds the names, joined by commas. */
  static uploadPre = (fileName: string, { api = '/api/v1/u/post/upload_pre' } = {}) =>
    http.get(api, UploadPre, { file_name: fileName })

  /** 122000: the name holds characters that the server doesn't take. */
  static requestChangeName = (nickname: string) => http.post('/api/v1/u/user/change/name', raw, { nickname })

  /** `avatarPath` is where the picture was uploaded to. 124000: only one change a day. */
  static requestChangeAvatar = (avatarPath: string) =>
    http.post('/api/v1/u/user/change/avatar', raw, { avatar_path: avatarPath })
}
