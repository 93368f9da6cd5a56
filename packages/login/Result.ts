import { integer, record, text } from '#platform'
import { UserInfo } from './UserInfo.ts'

/** An answer of the login server: 0 is success, 401 and 100500 ask for a QQ or WeChat account. */
export class Result extends record({ code: integer, msg: text, data: UserInfo }, { omitEmpty: true }) {}
