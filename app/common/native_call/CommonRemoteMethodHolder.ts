import { text } from '#platform'
import { settings } from '#settings'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** What the host may always ask the app. */
export class CommonRemoteMethodHolder {
  static getContent(content: unknown): string {
    const given = text.fromJson(content)
    LogUtil.log({ msg: `--- getContent = ${given}` })
    return `${settings.getContentPrefix}${given}`
  }
}
