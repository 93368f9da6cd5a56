import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { jsonObject, raw, text } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { type PushNotifyEvent, PushNotifyTrigger } from './PushNotifyEvent.ts'

const tag = 'SystemPushManager'

/** Turns the host's push clicks into the event "systemPush". */
export class SystemPushManager {
  async init(): Promise<void> {
    LogUtil.log({ tag, msg: 'init(), ' })
    const host = NativeCallManager.getInstance()
    host.addRemoteMethod('systemPushNotify', onSystemNotify)
    await host.nativeCall(raw, 'systemPushInit')
  }
}

function onSystemNotify(kind: unknown, param: unknown): void {
  LogUtil.log({ tag, msg: `_onSystemNotify(), type:${kind}, param:${JSON.stringify(param)}` })
  const trigger = triggerOf(kind)
  if (trigger === PushNotifyTrigger.unknown) {
    LogUtil.error({ tag, msg: '_onSystemNotify(), unknown type' })
    return
  }
  const texts = Object.entries(jsonObject.fromJson(param)).map(([key, value]) => [key, text.fromJson(value)])
  EasyEvents.notify({
    name: 'systemPush',
    payload: { trigger, param: Object.fromEntries(texts) } satisfies PushNotifyEvent,
  })
}

function triggerOf(kind: unknown): PushNotifyTrigger {
  if (kind === 1) return PushNotifyTrigger.clickNotifyOnClose
  return kind === 2 ? PushNotifyTrigger.clickNotifyOnRun : PushNotifyTrigger.unknown
}
