import { CallShowSettingEntity } from '#business/bean/call_show/CallShowSettingEntity.ts'
import { hostPort, listOf, text } from '#platform'

const channel = 'com.vendra.callershow.channel'

/** The phone's own store of caller shows. */
export class CallShowMgrProxy {
  /** Rejects when the phone can't answer. */
  static async queryAllCallerShow(): Promise<CallShowSettingEntity[]> {
    const answer = await hostPort().invoke(channel, 'queryAllCallerShow')
    if (answer === null || answer === '') return []
    const settings = JSON.parse(text.fromJson(answer))
    return settings === null ? [] : listOf(CallShowSettingEntity, 'refuse').fromJson(settings)
  }
}
