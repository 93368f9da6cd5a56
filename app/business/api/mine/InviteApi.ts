import { InviteCode } from '#business/bean/user/InviteCode.ts'
import { http } from '#common/http/HttpRequest.ts'
import { raw } from '#platform'

/** Fans bring their friends along. */
export class InviteApi {
  /** The fan's own code. */
  static me = () => http.get('/api/v1/u/invite/me', InviteCode)

  /** Accepts the invitation of the friend whose code this is. */
  static record = (code: string) => http.post('/api/v1/u/invite/record', raw, { invite_code: code })
}
