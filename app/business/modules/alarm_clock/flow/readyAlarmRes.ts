import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { http } from '#common/http/HttpRequest.ts'
import { isSafeAddress, localFiles } from '#platform'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { MD5Utils } from '#system/utils/MD5Utils.ts'

/** Brings an alarm's pictures and voice to the phone, unless they are there, and tells the alarm where. */
export async function readyAlarmRes(alarm: AlarmClock): Promise<boolean> {
  const support = await localFiles.directory('support')
  alarm.localImagePath = await readyRes(`${support}/alarm_clock/images`, alarm.coverGround)
  alarm.localAlarmPath = await readyRes(`${support}/alarm_clock/alarms`, alarm.alarmUrl)
  alarm.localIconPath = await readyRes(`${support}/alarm_clock/images`, alarm.coverImg)
  if (DeviceInfo.isIOS && alarm.localAlarmPath !== '') {
    // iOS rings only what lies in this folder.
    const sound = `${support}/../Sounds/${MD5Utils.generateMd5(alarm.alarmUrl!)}.mp3`
    if (!(await localFiles.stat(sound))) {
      await localFiles.write(sound, await localFiles.read(alarm.localAlarmPath))
    }
    alarm.localAlarmPath = sound
  }
  return alarm.localImagePath !== '' && alarm.localAlarmPath !== '' && alarm.localIconPath !== ''
}

/** The path of an address's file; an empty text when it can't be had. */
async function readyRes(directory: string, url: string | null): Promise<string> {
  if (!url || !isSafeAddress(url)) return ''
  const path = `${directory}/${MD5Utils.generateMd5(url)}`
  if (await localFiles.stat(path)) return path
  const { status } = await http.download(url, path)
  return status === -1 ? '' : path
}
