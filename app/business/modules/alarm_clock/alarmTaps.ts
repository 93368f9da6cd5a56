import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { alarmKeys } from '#business/report/alarm_clock/alarmKeys.ts'
import { lumaroo_alarm_click } from '#business/report/alarm_clock/lumaroo_alarm_click.ts'
import { lumaroo_alarm_setting } from '#business/report/alarm_clock/lumaroo_alarm_setting.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { AlarmClockPresenter } from './flow/AlarmClockPresenter.tsx'
import { isPlaying } from './flow/isPlaying.ts'

type Told = (alarm: ReturnType<typeof alarmKeys>) => void

/** What taps on the alarms of the home tab (source 1) and of a star's page (5) do. */
export const alarmTaps = (source: 1 | 5) => ({
  onTryPlaying(alarm: AlarmClock): void {
    ReportHolder.homePage().playOrSetAlarm(true, alarm.id, alarm.mainTitle)
    defaultOnPlayAlarmClock(alarm, source)
  },

  onTrySetting(alarm: AlarmClock): void {
    const { id, mainTitle } = alarm
    ReportHolder.homePage().playOrSetAlarm(false, id, mainTitle)
    lumaroo_alarm_setting.reportAll(1, { source, alarm_id: id?.toString(), alarm_title: mainTitle })
    defaultOnTrySetAlarm(alarm, source)
  },
})

/** What taps on a list's alarms do. The source: 2 the alarm page, 3 a star's album, 4 my alarms. */
export const listTaps = (source: 2 | 3 | 4, on: { played: Told; set: Told }) => ({
  onTryPlaying(alarm: AlarmClock): void {
    if (defaultOnPlayAlarmClock(alarm, source)) on.played(alarmKeys(alarm))
  },

  onTrySetting(alarm: AlarmClock): void {
    const keys = alarmKeys(alarm)
    defaultOnTrySetAlarm(alarm, source)
    on.set(keys)
    lumaroo_alarm_setting.reportAll(1, { source, ...keys })
  },
})

/** Previews an alarm, or ends its preview; answers whether one started. One that still loads goes on. */
function defaultOnPlayAlarmClock(alarm: AlarmClock, source: number): boolean {
  const player = serviceLocator.get(AudioPlayer)
  const id = String(alarm.id)
  if (player.isLoading && player.model?.mediaInfo.id === id) return false
  if (isPlaying(player, id, alarm.alarmUrl)) {
    void player.pause()
    return false
  }
  lumaroo_alarm_click.reportAll(2, source, alarm)
  void AlarmClockPresenter.tryPlayAlarmClock(alarm)
  return true
}

/** Leads to the page where the alarm is set. */
function defaultOnTrySetAlarm(alarm: AlarmClock, source: number): void {
  lumaroo_alarm_click.reportAll(1, source, alarm)
  void AlarmClockPresenter.trySetAlarmClock(alarm)
}
