import { HttpRequest } from '#common/http/HttpRequest.ts'
import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { integer, record, text } from '#platform'
import { settings } from '#settings'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { MD5Utils } from '#system/utils/MD5Utils.ts'
import { PkgInfo } from '#system/utils/PkgInfo.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { ReportHelper } from '#tellus'

class OcpxBean extends record({ ret: integer, msg: text }) {}

const hasReported = 'key_had_report_ocpx'
const log = (msg: string) => LogUtil.log({ tag: 'OcpxHelper', msg })

/** Tells the ad partners once that their ad led to this install; Android only. */
export class OcpxHelper {
  static async report(): Promise<void> {
    if (!DeviceInfo.isAndroid || (await Prefs.get(hasReported, 'bool', false))) return
    const imei = await identifier('getIMEI')
    const oaid = await identifier('getOaid')
    if (imei === '' && oaid === '') return log('imei & oaid is empty.')

    const device = {
      channel_id: await ReportHelper.getCurrentChannelId(),
      imei,
      mu_id: imei === '' ? '' : MD5Utils.generateMd5(imei),
      android_id: await identifier('getAndroidId'),
      os: 'android',
      oaid,
    }
    const sign = MD5Utils.generateMd5(Object.values(device).join(''))
    try {
      const answer = await HttpRequest.getInstance().postOCPX(
        `${settings.conversionHost}/v4/api/302/match`,
        { sign, ver: await PkgInfo.version() },
        scramble(JSON.stringify(device)),
      )
      const bean = OcpxBean.fromJson(JSON.parse(answer))
      log(`postOCPX response: ${bean}`)
      if (bean.ret === 1) await Prefs.setBool(hasReported, true)
    } catch (error) {
      log(`postOCPX error:${error}`)
    }
  }
}

const identifier = async (method: string) =>
  (await NativeCallManager.getInstance().nativeCall(text, method)) ?? ''

function scramble(body: string): Uint8Array<ArrayBuffer> {
  const key = new TextEncoder().encode(settings.conversionKey)
  return new TextEncoder().encode(body).map((byte, at) => byte ^ (key[at % key.length] ?? 0))
}
