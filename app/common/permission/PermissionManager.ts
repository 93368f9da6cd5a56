import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { AndroidPermissionManager } from './AndroidPermissionManager.ts'
import { IosPermissionManager } from './IosPermissionManager.tsx'
import { granted, type PermissionScene } from './PermissionScene.ts'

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
    return (await this.check(scene)) ? granted : this.#platform.requestInternal(scene)
  }

  /** Whether all is granted; the fan sees nothing of it. */
  check(scene: PermissionScene): Promise<boolean> {
    return this.#platform.check(scene)
  }

  /** The phone's numbers of what is missing; none on iOS. */
  getUnAuthoritiesPermissions(scene: PermissionScene): Promise<number[]> {
    return this.#platform.getUnAuthoritiesPermissions(scene)
  }
}
