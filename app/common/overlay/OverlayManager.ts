import type { ReactNode } from 'react'
import { rootNavigator } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** Shows things above all pages, and removes them by key. */
export class OverlayManager {
  static #shown: { key: string; remove: () => void }[] = []

  /** A key may be shown more than once. */
  static show({ builder, key }: { builder: () => ReactNode; key: string }): void {
    OverlayManager.#shown.push({ key, remove: rootNavigator.showAbove(builder) })
  }

  /** Removes the oldest of this key. */
  static close({ key }: { key: string }): void {
    const at = OverlayManager.#shown.findIndex((each) => each.key === key)
    if (at < 0) LogUtil.error({ tag: 'OverlayManager', msg: `_removeInfo(), 不存在Overlay:${key}` })
    else OverlayManager.#shown.splice(at, 1)[0].remove()
  }
}
