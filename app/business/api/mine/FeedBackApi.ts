/*
 * Sends a fan's feedback as one multipart form with device details and pictures. The platform is
 * settled first, because the app id depends on it. The post comes last, so a picture that can't be
 * read ends the call with code -1 before anything is sent.
 */
import { HttpRequest } from '#common/http/HttpRequest.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { hostPort, localFiles, text } from '#platform'
import { settings } from '#settings'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { PkgInfo } from '#system/utils/PkgInfo.ts'

export class FeedBackApi {
  /** `pics` are paths of local files. Null where the feedback service doesn't know the platform. */
  static async feedBack(
    content: string,
    contact: string,
    { pics = [] }: { pics?: readonly (string | null)[] } = {},
  ): Promise<HttpResult<string> | null> {
    const { platform } = hostPort()
    if (platform !== 'android' && platform !== 'ios') {
      console.log(`Platform(${platform}) is not supported.`)
      return null
    }
    const questions = [DeviceInfo.deviceModel(), DeviceInfo.osVersion(), PkgInfo.version()]
    // The questions run side by side, yet Promise.all keeps their order, which the names on the
    // next line rely on.
    const answers = questions.map((question) => FutureUtil.told(question, ''))
    const [model, sysversion, version] = await Promise.all(answers)
    const form = new FormData()
    form.set('app_id', String(settings.feedbackAppIds[platform]))
    form.set('chanel', '0')
    form.set('model', model)
    form.set('sysversion', sysversion)
    form.set('uuid', LoginHelper.userInfo?.uuid ?? '')
    form.set('version', version)
    form.set('contact', contact)
    form.set('content', content)

    // Nulls go before the counting, so [a, null, b] gives image_num 2 with image_0 and image_1,
    // and no gap between them.
    const paths = pics.filter((path) => path !== null)
    if (paths.length > 0) {
      form.set('haveimage', 'yes')
      form.set('image_num', String(paths.length))
    }
    try {
      for (const [at, path] of paths.entries()) {
        // The last part of the path becomes the file name: /tmp/a.jpg is sent as a.jpg.
        form.set(`image_${at}`, await localFiles.read(path), path.split('/').at(-1))
      }
    } catch (error) {
      LogUtil.error({ tag: 'FeedBackApi', msg: `feedBack(), ${error}` })
      return new HttpResult<string>({ code: -1, errMsg: '图片读取失败，请重新选择' })
    }
    return HttpRequest.getInstance().postWithMultiPart(`${settings.feedbackHost}/report`, text, form)
  }
}
