/*
 * Builds the page on which an alarm's time and weekdays are chosen. A catalogue alarm becomes a
 * new local record set to the present time, while a stored one is copied. Either goes into a model
 * that the whole page shares. The wheels and the weekday buttons write straight into that model's
 * alarm and set of days, without redrawing the page, and saving takes what stands there at the
 * tap.
 */
import { useState } from 'react'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { type EntryHandle, type OpenPage, serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { AlarmSettingsHeader } from './AlarmSettingsHeader.tsx'
import { AlarmSettingsModel, Purpose } from './AlarmSettingsModel.ts'
import styles from './AlarmSettingsPage.module.css'
import { TimePickerWidget } from './date_picker/TimePickerWidget.tsx'
import { WeekGroup } from './WeekGroup.tsx'

/** When an alarm rings: the time, and the weekdays on which it comes again. A new one's files must be on the phone. */
export const open: OpenPage<{ alarm: AlarmClock | LocalAlarmClock }> = ({ alarm }, life, page) => {
  serviceLocator.get(AudioPlayer).endWith(life)
  const model =
    alarm instanceof LocalAlarmClock
      ? AlarmSettingsPage.modify(alarm, page)
      : AlarmSettingsPage.add(alarm, page)
  model.report(2)
  return <AlarmSettingsFragment model={model} />
}

const AlarmSettingsPage = {
  add(alarm: AlarmClock, page: EntryHandle) {
    // One reading of the clock serves all three fields. With several, an alarm opened just before
    // 8:00 could get the hour 7 and the minute 0.
    const now = new Date()
    const { localImagePath, localAlarmPath, localIconPath } = alarm
    const localAlarm = new LocalAlarmClock({
      createDate: now.getTime(),
      desc: alarm.mainTitle,
      desc2: alarm.subTitle,
      isClosed: false,
      needRing: true,
      triggerHour: now.getHours(),
      triggerMinutes: now.getMinutes(),
      repeat: '',
      mediaId: String(alarm.id),
      localImagePath,
      localAlarmPath,
      localIconPath,
      mediaType: alarm.mediaType,
    })
    return new AlarmSettingsModel(localAlarm, Purpose.add, page)
  },

  /** The list's own record stays as it is. */
  modify(alarm: LocalAlarmClock, page: EntryHandle) {
    // The wheels write into the record as they turn, so without a copy a page left unsaved would
    // still have changed the list. A field that the JSON leaves out is lost here.
    const copy = LocalAlarmClock.fromJson(alarm.toJson())
    return new AlarmSettingsModel(copy, Purpose.modify, page)
  },
}

/**
 * The seconds stay at 0, since the format "HH:mm" gives them no wheel. In hour 23 the minutes
 * still run to 59, so each hour has 60 rows.
 */
const wholeDay = { min: { hour: 0, minute: 0, second: 0 }, max: { hour: 23, minute: 59, second: 0 } }
/**
 * The page's test scrolls by this row height of 36, so the two have to change together.
 */
const wheels = {
  wheelBackground: 'transparent',
  columnHeight: 150,
  rowHeight: 36,
  rowTextStyle: { color: 'var(--ink-off)', fontSize: 28 },
  selectedRowTextStyle: { color: '#f2638d', fontSize: 32, fontWeight: 600 },
}

function AlarmSettingsFragment({ model }: { model: AlarmSettingsModel }) {
  const { alarm, days, purpose } = model
  const [saves, setSaves] = useState(0)
  const save = () => {
    // The new key replaces the wheels. If one is passing 31 on its way to 59, its successor starts
    // at 31 and no late turn changes the alarm that is being saved.
    setSaves(saves + 1)
    void model.save()
  }
  return (
    <div className={styles.page}>
      <AlarmSettingsHeader model={model} />
      <div className={styles.body}>
        <hr />
        <h2>时间</h2>
        <div className={styles.time}>
          {/* New wheels stand still at the time that is saved, where the old ones would turn on. */}
          <TimePickerWidget
            key={saves}
            {...wholeDay}
            start={{ hour: alarm.triggerHour ?? 0, minute: alarm.triggerMinutes ?? 0, second: 0 }}
            dateFormat="HH:mm"
            pickerTheme={wheels}
            onChange={({ hour, minute }) => {
              // No state is set, because the picker keeps and draws its own time; `start` counts
              // again only when the key changes.
              alarm.triggerHour = hour
              alarm.triggerMinutes = minute
            }}
          />
        </div>
        <hr />
        <WeekGroup days={days} />
        <div className={styles.buttons}>
          {purpose === Purpose.modify && (
            <button type="button" className={styles.delete} onClick={model.delete}>
              删除
            </button>
          )}
          <MainButton width="100%" onClick={save}>
            保存
          </MainButton>
        </div>
      </div>
    </div>
  )
}
