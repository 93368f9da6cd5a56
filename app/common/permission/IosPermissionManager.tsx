import { CustomDialogPro } from '#common/ui/dialog/question/CustomDialogPro.tsx'
import { lifecycle } from '#platform'
import { denied, granted, PermissionScene } from './PermissionScene.ts'
import { isTrue } from './PermissionSDK.ts'

/** iOS asks once; after a refusal only its settings can change that, so the fan is led there. */
export class IosPermissionManager {
  /** One wait per scene: whoever asks again meanwhile gets the same answer. */
  readonly #waits = new Map<PermissionScene, Promise<boolean>>()

  check(scene: PermissionScene): Promise<boolean> {
    return isTrue('check', scene)
  }

  async requestInternal(scene: PermissionScene): Promise<number> {
    const isGranted = (await isTrue('isAlwaysDenied', scene))
      ? await this.#waitForSettings(scene)
      : await isTrue('requestPermission', scene)
    return isGranted ? granted : denied
  }

  async getUnAuthoritiesPermissions(): Promise<number[]> {
    return []
  }

  #waitForSettings(scene: PermissionScene): Promise<boolean> {
    const pending = this.#waits.get(scene)
    if (pending) return pending
    const wait = sendToSettings(scene).finally(() => this.#waits.delete(scene))
    this.#waits.set(scene, wait)
    return wait
  }
}

const photos = { title: '图片保存失败', permission: '的照片访问权限' }
const tipsOf: Partial<Record<PermissionScene, typeof photos>> = {
  [PermissionScene.alarm]: { title: '闹铃设置失败', permission: '的通知权限' },
  [PermissionScene.callShow]: { title: '来电秀设置失败', permission: '所需的权限' },
}

async function sendToSettings(scene: PermissionScene): Promise<boolean> {
  const { title, permission } = tipsOf[scene] ?? photos
  let stop = () => {}
  const back = new Promise<boolean>((resolve, reject) => {
    stop = lifecycle.onChange((state) => {
      if (state !== 'foreground') return
      stop()
      isTrue('check', scene).then(resolve, reject)
    })
  })
  const tips = CustomDialogPro.show<boolean>({
    content: (
      <>
        <b style={{ display: 'block', marginBottom: 8 }}>{title}</b>
        请前往iPhone的设置中<span style={{ whiteSpace: 'nowrap' }}>打开”澄悦星港“</span>
        {permission}
      </>
    ),
    negativeBtn: { text: '取消', onClickBtn: (dialog) => dialog.close(false) },
    positiveBtn: { text: '去开启', onClickBtn: (dialog) => dialog.close(true) },
    barrierDismissible: false,
  })
  const answered = tips.closed.then(async (go) => {
    const hasOpened = go === true && (await isTrue('jumpPermissionPage', scene))
    return hasOpened ? back : false
  })
  try {
    // The fan may also come back from the settings with the tips still open.
    return await Promise.race([answered, back])
  } finally {
    stop()
    tips.close()
  }
}
