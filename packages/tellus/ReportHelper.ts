import { hostPort, text } from '#platform'
import { send } from './send.ts'
import { Tellus } from './Tellus.ts'

const channel = 'com.vendra.quillfern.tellus/method'

/** Tells the phone's side of the usage reports about the start, the consent and the fan, and asks it for the install channel. */
export class ReportHelper {
  static #realChannelId: string | null = null
  static #currentChannelId: string | null = null

  static init(): void {
    send(channel, 'init')
  }

  static reportActive(): void {
    Tellus.reportActive()
  }

  /** The fan has agreed to the privacy terms; only Android wants to know. */
  static handleAuthorize(): void {
    send(channel, 'handleAuthorize', null, ['android'])
  }

  static saveOpenId(openId: string | null): void {
    send(channel, 'saveOpenId', { open_id: openId })
  }

  static saveUUID(uuid: string | null): void {
    send(channel, 'saveUUID', { uuid })
  }

  static async getRealChannelId(): Promise<string | null> {
    ReportHelper.#realChannelId ||= await channelId('getRealChannelId')
    return ReportHelper.#realChannelId
  }

  static async getCurrentChannelId(): Promise<string | null> {
    ReportHelper.#currentChannelId ||= await channelId('getCurrentChannelId')
    return ReportHelper.#currentChannelId
  }
}

async function channelId(method: string): Promise<string | null> {
  const host = hostPort()
  if (host.platform !== 'android') return '233333'
  const answer = await host.invoke(channel, method)
  return answer === null ? null : text.fromJson(answer)
}
