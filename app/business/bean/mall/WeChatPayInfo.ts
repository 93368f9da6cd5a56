import { record, text } from '#platform'

/** The arguments of a WeChat payment, passed on as they came. */
export class WeChatPayInfo extends record({
  appid: text,
  noncestr: text,
  package: text,
  partnerid: text,
  prepayid: text,
  sign: text,
  timestamp: text,
}) {
  /** For the log, where nobody may read the signature. */
  override toString(): string {
    const shown = Object.entries({ ...this.toJson(), sign: '***' })
    return ['WeChatPayInfo', ...shown.map(([key, value]) => ` ${key}: ${value}`)].join(',')
  }
}
