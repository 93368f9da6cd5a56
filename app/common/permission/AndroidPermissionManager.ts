import { granted, type PermissionScene } from './PermissionScene.ts'
import { orElse, PermissionSDK } from './PermissionSDK.ts'

export class AndroidPermissionManager {
  readonly #sdk = new PermissionSDK()
  readonly #ids = new Map<PermissionScene, number[]>()

  async check(scene: PermissionScene): Promise<boolean> {
    const ids = await this.#getPermissionIds(scene)
    return ids === null || this.#sdk.check(ids)
  }

  async requestInternal(scene: PermissionScene): Promise<number> {
    const ids = await this.#getPermissionIds(scene)
    return ids === null ? granted : this.#sdk.request(ids)
  }

  async getUnAuthoritiesPermissions(scene: PermissionScene): Promise<number[]> {
    const ids = await this.#getPermissionIds(scene)
    return ids === null ? [] : this.#sdk.getUnAuthoritiesPermissions(ids)
  }

  /** Null when the scene needs no permission. That is asked anew each time, and so is what the phone failed to tell. */
  async #getPermissionIds(scene: PermissionScene): Promise<number[] | null> {
    const known = this.#ids.get(scene)
    if (known) return known
    return orElse<number[] | null>([], async () => {
      const ids = await this.#sdk.getPermissionIds(scene)
      if (ids) this.#ids.set(scene, ids)
      return ids
    })
  }
}
