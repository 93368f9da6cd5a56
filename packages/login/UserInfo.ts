import { integer, record, text } from '#platform'

/** The fan as the login server knows them; the app server's profile is a record of its own. */
export class UserInfo extends record({
  avatar: text,
  nickname: text,
  openid: text,
  timestamp: integer,
  token: text,
  uid: integer,
  uuid: text,
}) {
  /** For logs, so without the token. */
  override toString(): string {
    const { avatar, nickname, openid, timestamp, uid, uuid } = this
    return `UserInfo${JSON.stringify({ avatar, nickname, openid, timestamp, uid, uuid })}`
  }
}
