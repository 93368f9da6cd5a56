import { UserModel } from '#business/model/UserModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { ImageUtils } from '#business/utils/ImageUtils.ts'
import { pickImages } from '#business/utils/pickImages.ts'
import { failureText } from '#common/http/tellFailure.ts'
import { rememberFan } from '#common/login/rememberFan.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { type Area, jpegOf, localFiles, serviceLocator } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

const longestSide = 512
const refused = '提交头像失败'

/** The fan picks a picture, cuts its round part and sends it to be reviewed. Ends quietly wherever the fan stops. */
export async function changeAvatar(): Promise<void> {
  const waiting = new LoadingWidget()
  try {
    const [image] = (await pickImages({ max: 1 })) ?? []
    if (!image) return
    const picture = await image.read()
    const area = await askForArea(picture)
    if (area === null) return
    ReportHolder.topicMineEditReport.setAction(3)
    waiting.show()
    const side = Math.min(longestSide, Math.round(area.width))
    await send(await jpegOf(picture, { area, size: () => ({ width: side, height: side }), quality: 1 }))
  } catch (error) {
    LogUtil.error({ tag: 'ChangeAvatarLogic', msg: `change(), ${error}` })
    await tellFileFailure(refused)
  } finally {
    waiting.close()
  }
}

function askForArea(picture: Blob): Promise<Area | null> {
  const load = () => import('./CropAvatarPage.tsx')
  return RouteManager.instance.open({ load }, { picture }, { statusBarStyle: 'light' }).closed
}

async function send(avatar: Blob | null): Promise<void> {
  if (avatar === null) throw new Error('the picture can’t be read')
  const isSameFan = rememberFan()
  const path = `${await localFiles.directory('temporary')}/${crypto.randomUUID()}.jpg`
  await localFiles.write(path, avatar)
  try {
    const uploaded = await ImageUtils.uploadfile([path], { api: '/api/v1/u/user/avatar/upload_pre' })
    if (uploaded.data === null) return await tellFileFailure(failureText(uploaded, {}, refused))
    if (!isSameFan()) return
    const [picture] = uploaded.data
    if (await serviceLocator.get(UserModel).requestChangeAvatar(picture)) KToast.show('提交头像成功')
  } finally {
    await localFiles.remove(path)
  }
}
