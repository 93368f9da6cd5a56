/*
 * Shows seven buttons that turn weekdays on and off in a set owned by the caller.
 */
import { useReducer } from 'react'
import { weekdays } from './repeat.ts'
import styles from './WeekGroup.module.css'

/**
 * In the order of `weekdays`, whose first entry is 7 for Sunday.
 */
const names = ['日', '一', '二', '三', '四', '五', '六']

/** The weekdays to choose from; a tap changes the owner's own set. */
export function WeekGroup({ days }: { days: Set<number> }) {
  // The set stays the same object, so React needs this count to notice a change.
  const [, redraw] = useReducer((taps: number) => taps + 1, 0)
  const turn = (day: number) => {
    if (!days.delete(day)) days.add(day)
    redraw()
  }
  return (
    <div className={styles.week}>
      {weekdays.map((day, at) => (
        <button
          key={day}
          type="button"
          aria-label={`周${names[at]}`}
          aria-pressed={days.has(day)}
          onClick={() => turn(day)}
        >
          <span>{names[at]}</span>
        </button>
      ))}
    </div>
  )
}
