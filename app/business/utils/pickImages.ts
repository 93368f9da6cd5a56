import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { granted, PermissionScene } from '#common/permission/PermissionScene.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { imagePicker, type PickedImage, type PickOptions } from '#platform'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** Lets the fan choose pictures; null when they leave the album without, or keep it closed. iOS needs no permission. */
export async function pickImages(options: Omit<PickOptions, 'onTooMany'>): Promise<PickedImage[] | null> {
  const onTooMany = () => KToast.show(`你最多只能选择${options.max}张图片`)
  try {
    const mayLook =
      DeviceInfo.isIOS || (await PermissionManager.get().request(PermissionScene.storage)) === granted
    return mayLook ? await imagePicker.pick({ ...options, onTooMany }) : null
  } catch (error) {
    LogUtil.error({ tag: 'pickImages', msg: `${error}` })
    return null
  }
}
