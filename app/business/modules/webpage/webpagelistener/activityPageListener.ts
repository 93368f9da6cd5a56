import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { saveToAlbum } from '#common/share/saveToAlbum.ts'
import { isSafeAddress, text } from '#platform'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { PkgInfo } from '#system/utils/PkgInfo.ts'
import { ReportHelper } from '#tellus'
import { JsMethodHandler } from './JsMethodHandler.ts'
import { type JsAnswer, WebPageListener } from './WebPageListener.ts'

/** What the pages of campaigns can ask: the app's public parameters, and a place in the album. */
export const activityPageListener = () => new WebPageListener(activityPageJsHandler(), activityPageResponse)

const activityPageJsHandler = () => [
  new JsMethodHandler('AllActivityAnswerGetappinfo', 'getPublicParam'),
  new JsMethodHandler('SavePicToAlbum'),
]

// The pages know the refusals by their exact texts, which are no JSON.
const activityPageResponse: JsAnswer = async (_page, name, message) => {
  if (name === 'AllActivityAnswerGetappinfo') return JSON.stringify(await publicParameters())
  if (name === 'SavePicToAlbum') return savePicture(message)
  return '{code:404,ret:{}}'
}

async function publicParameters() {
  const android = DeviceInfo.isAndroid && {
    xaid: (await NativeCallManager.getInstance().nativeCall(text, 'getAndroidId')) ?? '',
    brand: await DeviceInfo.manufacturer(),
  }
  return {
    code: '200',
    ...android,
    aid: await PkgInfo.packageName(),
    ver: await PkgInfo.version(),
    os: DeviceInfo.isAndroid ? 'android' : 'ios',
    deviceModel: await DeviceInfo.deviceModel(),
    ch: (await ReportHelper.getCurrentChannelId()) ?? '',
  }
}

/** The page itself tells the fan how it went. */
async function savePicture(url: string): Promise<string> {
  if (!isSafeAddress(url)) return "{code:10001,ret:{'url wrong!'}}"
  const outcome = await saveToAlbum({ url }, { saved: null, refused: null, failed: null })
  if (outcome === 'refused') return "{code:10002,ret:{'No Permisiion'}}"
  return JSON.stringify({ code: '200', ret: outcome === 'saved' ? '0' : '1' })
}
