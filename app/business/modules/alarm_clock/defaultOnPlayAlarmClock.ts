import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { lumaroo_alarm_click } from '#business/report/alarm_clock/lumaroo_alarm_click.ts'
import { serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { AlarmClockPresenter } from './flow/AlarmClockPresenter.tsx'
import { isPlaying } from './flow/isPlaying.ts'

/** Previews an alarm, or ends its preview; answers whether one started. */
export function defaultOnPlayAlarmClock(alarm: AlarmClock, source = 100): boolean {
  const player = serviceLocator.get(AudioPlayer)
  if (isPlaying(player, String(alarm.id), alarm.alarmUrl)) {
    void player.pause()
    return false
  }
  lumaroo_alarm_click.reportAll(2, source, alarm)
  void AlarmClockPresenter.tryPlayAlarmClock(alarm)
  return true
}
