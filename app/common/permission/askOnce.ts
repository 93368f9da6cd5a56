import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { PermissionManager } from './PermissionManager.ts'
import { granted, type PermissionScene } from './PermissionScene.ts'

/** Asks for what a switch needs. A further tap while the phone asks is none, and so is a phone that fails. */
export const askOnce = (scene: PermissionScene) =>
  AsyncLimitCall.wrap2(async () => {
    try {
      return (await PermissionManager.get().request(scene)) === granted
    } catch (error) {
      LogUtil.error({ tag: 'Permission', msg: `askOnce(${scene}), ${error}` })
      return false
    }
  }, false)
