import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { AndroidPermissionManager } from './AndroidPermissionManager.ts'
import { IosPermissionManager } from './IosPermissionManager.tsx'
import { denied, granted, type PermissionScene } from './PermissionScene.ts'

interface PlatformManager {
  check(scene: PermissionScene): Promise<boolean>
  requestInternal(scene: PermissionScene): Promise<number>
  getUnAuthoritiesPermissions(scene: PermissionScene): Promise<number[]>
}

/** Asks for the permissions of a scene; features never ask for single ones. */
export class PermissionManager {
  static #instance: PermissionManager | null = null
  readonly #platform: PlatformManager = DeviceInfo.isIOS
    ? new IosPermissionManager()
    : new AndroidPermissionManager()

  static get(): PermissionManager {
    PermissionManager.#instance ??= new PermissionManager()
    return PermissionManager.#instance
  }

  /** 1 when the scene is granted, whether before or now; everything else is a refusal. */
  async request(scene: PermissionScene): Promise<number> {
    const checking = this.#platform.check(scene)
    const hasAnswered = () => true
    // A phone that is silent even about this would never ask the fan. For the fan's own answer there is no limit.
    if (!(await FutureUtil.told(checking.then(hasAnswered, hasAnswered), false))) return denied
    return (await checking) ? granted : this.#platform.requestInternal(scene)
  }

  /** Whether all is granted; the fan sees nothing of it. */
  check(scene: PermissionScene): Promise<boolean> {
    return FutureUtil.told(this.#platform.check(scene), false)
  }

  /** The phone's numbers of what is missing; none on iOS, and where the phone doesn't say. */
  getUnAuthoritiesPermissions(scene: PermissionScene): Promise<number[]> {
    return FutureUtil.told(this.#platform.getUnAuthoritiesPermissions(scene), [])
  }
}
