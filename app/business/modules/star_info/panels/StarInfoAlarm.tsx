/*
 * Lists a star's alarms as rows on a card, or renders nothing when there are none.
 */
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { alarmTaps } from '../../alarm_clock/alarmTaps.ts'
import { AlarmItemViewHomePage } from '../../alarm_clock/row/AlarmRow.tsx'
import { FrameWidget } from './FrameWidget.tsx'
import styles from './StarInfoAlarm.module.css'

/**
 * Made once when the module loads, so all rows share the same handlers.
 */
const taps = alarmTaps(5)

export function StarInfoAlarm({ alarms }: { alarms: AlarmClock[] | null }) {
  if (!alarms?.length) return null
  // The card's height is fixed by the number of rows: 62 for each and 50 besides, so three alarms
  // give 236. A change to the row's height has to be made here too.
  return (
    <FrameWidget title="TA的声音" height={62 * alarms.length + 50}>
      <div className={styles.rows}>
        {alarms.map((alarm) => (
          <AlarmItemViewHomePage key={alarm.id} alarm={alarm} {...taps} />
        ))}
      </div>
    </FrameWidget>
  )
}
