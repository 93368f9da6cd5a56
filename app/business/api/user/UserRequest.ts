import { UserInfo } from '#business/bean/user/UserInfo.ts'
import { http } from '#common/http/HttpRequest.ts'

export class UserRequest {
  static userInfo = ({ noLogin = false } = {}) => http.get('/api/v1/a/me', UserInfo, {}, { noLogin })
}
