/*
 * Draws one alarm of the phone as a card with two separate buttons, one over its texts and one as
 * the switch. It holds no state: taps go out through the callbacks, and the card changes when the
 * record does.
 */
import type { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { useRecord } from '#platform'
import { formatRepeatStr } from './formatRepeatStr.ts'
import styles from './LocalAlarmClockWidget.module.css'

interface Props {
  alarm: LocalAlarmClock
  onTapLocalAlarm: (alarm: LocalAlarmClock) => void
  /** The switch asks; it follows the alarm alone. */
  onTurn: (isOn: boolean) => void
}

/**
 * Pads to two places and reads null as zero: 7 gives "07", 22 gives "22", null gives "00".
 */
const twoDigits = (number: number | null) => `${number ?? 0}`.padStart(2, '0')

/** An alarm that is set on the phone, pale while it is switched off. */
export function LocalAlarmClockWidget({ alarm, onTapLocalAlarm, onTurn }: Props) {
  // The model changes this same record in place, so its fields are read through useRecord. An
  // isClosed of null counts as switched on: the switch shows true, and a tap asks for off.
  const { triggerHour, triggerMinutes, repeat, isClosed, desc } = useRecord(alarm)
  const time = `${twoDigits(triggerHour)}:${twoDigits(triggerMinutes)}`
  return (
    <article className={`${styles.card} ${isClosed ? styles.closed : ''}`}>
      <button type="button" className={styles.whole} onClick={() => onTapLocalAlarm(alarm)}>
        <b>{time}</b>
        <span>{formatRepeatStr(repeat)}</span>
        <small>{desc}</small>
      </button>
      <button
        type="button"
        role="switch"
        aria-checked={!isClosed}
        aria-label={time}
        className={styles.switch}
        onClick={() => onTurn(isClosed === true)}
      />
    </article>
  )
}
