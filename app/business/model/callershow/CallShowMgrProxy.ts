import { CallShowEntity } from '#business/bean/callershow/CallShowEntity.ts'
import { CallShowSettingEntity } from '#business/bean/callershow/CallShowSettingEntity.ts'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { granted, PermissionScene } from '#common/permission/PermissionScene.ts'
import { hostPort, integer, listOf, text } from '#platform'

interface SetOptions {
  coverUrl?: string | null
  duration?: number | null
  m3u8Url?: string | null
  showType?: number
}

/** The phone's own store of caller shows. Everything rejects when the phone can't answer. */
export class CallShowMgrProxy {
  /** 1 when the show is set, -2 without the permissions; any other number is the phone's failure. */
  static async setCallerShow(
    name: string | null,
    mp4Url: string | null,
    showId: string | null,
    { coverUrl = null, duration = null, m3u8Url = null, showType = 1 }: SetOptions = {},
  ): Promise<number> {
    if ((await PermissionManager.get().request(PermissionScene.callShow)) !== granted) return -2
    const showEntity = new CallShowEntity({
      showName: name,
      m3u8Url,
      showId,
      showType,
      contentDuration: duration,
      coverUrl,
    })
    const setting = JSON.stringify(new CallShowSettingEntity({ showEntity, status: 1 }))
    const data = JSON.stringify({ setting, isUseSysVideoRingtone: false, videoUrl: mp4Url })
    return integer.fromJson(await invoke('setCallerShow', { data }))
  }

  /** Without a number: the shows for every caller. A phone that knows show ids removes this one alone. */
  static async deleteCallerShow(phoneNumber: string | null, showId: string | null = null): Promise<void> {
    await invoke('deleteCallerShow', { target_phone_num: phoneNumber, show_id: showId })
  }

  /** Where the phone keeps a show's video; null when it has none. */
  static async getCallShowPath(showId: string | null, { type = 1 } = {}): Promise<string | null> {
    const path = await invoke('getCallShowPath', { show_id: showId, type })
    return path === null || path === '' ? null : text.fromJson(path)
  }

  static async queryAllCallerShow(): Promise<CallShowSettingEntity[]> {
    const answer = await invoke('queryAllCallerShow')
    if (answer === null || answer === '') return []
    const settings = JSON.parse(text.fromJson(answer))
    return settings === null ? [] : listOf(CallShowSettingEntity, 'refuse').fromJson(settings)
  }

  /** Whether the phone has taken the setting as it is now. */
  static async updateCallShowSettings(setting: CallShowSettingEntity | null): Promise<boolean> {
    if (setting === null) return false
    return (await invoke('updateCallShowSettings', { data: JSON.stringify(setting) })) === true
  }
}

const invoke = (method: string, args: unknown = null) =>
  hostPort().invoke('com.vendra.callershow.channel', method, args)
