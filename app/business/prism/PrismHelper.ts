/*
 * Connects the remote configuration to the rest of the app. init() subscribes to the app's
 * lifecycle, registers the parser and then starts PrismManager with the app's identity, the two
 * hosts and httpGet. Each later return to the foreground asks for an update, and the end of a load
 * goes out as the event "prism_load_completed".
 */
import { transport } from '#platform'
import { type PrismInfo, PrismManager, type Result } from '#prism'
import { settings } from '#settings'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ReportHelper } from '#tellus'
import { QQGroup } from './QQGroup.ts'

const tag = 'PrismHelper'
/** An answer that can't be read; the last good one stays. */
const logFailure = (error: unknown) => LogUtil.error({ tag, msg: `no configuration, ${error}` })

/** Starts the remote configuration and tells the app when it has loaded. */
export class PrismHelper {
  static async init(): Promise<void> {
    EasyEvents.register('app_lifecycle_state', {
      valueListener: ({ payload }) => {
        LogUtil.info({ tag, msg: `_registerAppLifecycle(), state:${payload}` })
        if (payload === 'foreground') PrismManager.updateData().catch(logFailure)
      },
    })
    // Comes before PrismManager.init() so that the parser is in place when the first data arrive.
    PrismHelper.registerParse()
    // Only identity() is awaited. The load runs on after init() has resolved, and its rejection
    // ends in logFailure instead of reaching the caller.
    PrismManager.init(await identity(), {
      versionHost: settings.prismVersionHost,
      dataHost: settings.prismDataHost,
      httpGet: PrismHelper.httpGet,
      onLoadCompleted: (error) => {
        if (error !== null) LogUtil.error({ tag, msg: `init(), error:${error}` })
        // Sent for success as well, with null as payload, so listeners must look at the payload.
        EasyEvents.notify({ name: 'prism_load_completed', payload: error })
      },
    }).catch(logFailure)
  }

  static registerParse(): void {
    PrismManager.registerParse(new QQGroup())
  }

  /**
   * Failures come back as a Result with null data, not as a rejection: a 503 with the body "busy"
   * gives "httpGet error:busy, type:HTTP status 503".
   */
  static async httpGet(url: string, params: Readonly<Record<string, string>> = {}): Promise<Result<string>> {
    try {
      const query = new URLSearchParams(params).toString()
      const response = await transport(query === '' ? url : `${url}?${query}`)
      // Read before the status is checked, because the error text quotes the body too.
      const body = await response.text()
      if (response.ok) return { data: body, error: null }
      return { data: null, error: `httpGet error:${body}, type:HTTP status ${response.status}` }
    } catch (error) {
      return { data: null, error: `httpGet error:${error}` }
    }
  }
}

async function identity(): Promise<PrismInfo> {
  const isIOS = DeviceInfo.isIOS
  return {
    productName: isIOS ? 'lumarooios' : 'lumaroo',
    packageName: isIOS ? 'ios__com.vendra.quillfern' : 'com.vendra.quillfern',
    minSdkVersion: '21',
    channelId: (await ReportHelper.getCurrentChannelId()) ?? '',
    realChannelId: (await ReportHelper.getRealChannelId()) ?? '',
  }
}
