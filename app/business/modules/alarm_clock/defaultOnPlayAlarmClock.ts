import { AlarmClockApi } from '#business/api/AlarmClockApi.ts'
import type { AlarmClock } from '#business/bean/alarm/AlarmClock.ts'
import { isOwned } from '#business/model/isOwned.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_alarm_click } from '#business/report/alarm/lumaroo_alarm_click.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { isPlaying } from './isPlaying.ts'

/** Previews an alarm, or ends its preview; answers whether one started. One to unlock leads to the alarm page. */
export function defaultOnPlayAlarmClock(alarm: AlarmClock, source = 100): boolean {
  const player = serviceLocator.get(AudioPlayer)
  if (isPlaying(alarm, player)) {
    void player.pause()
    return false
  }
  lumaroo_alarm_click.reportAll(2, source, alarm)
  if (isOwned(alarm, serviceLocator.get(UserModel))) {
    const mediaId = String(alarm.id)
    void player.play(alarm.alarmUrl, { mediaId })
    void AlarmClockApi.increaseCountOfPlaying(mediaId)
  } else {
    void player.pause()
    RouteToPage.toPage('/alarm_clock/main')
  }
  return true
}
