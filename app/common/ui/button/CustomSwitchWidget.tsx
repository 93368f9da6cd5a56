import type { CSSProperties } from 'react'
import styles from './CustomSwitchWidget.module.css'

interface Props {
  width: number
  height: number
  /** On: the knob stands at the left. */
  value: boolean
  /** Asked to change to the other value; the switch follows `value` alone. */
  changed?: (value: boolean) => void
}

/** A small switch that says whether a thing is in use. */
export function CustomSwitchWidget({ width, height, value, changed }: Props) {
  return (
    <button
      type="button"
      role="switch"
      aria-checked={value}
      className={styles.switch}
      style={{ width, height, '--way': `${width - 33}px` } as CSSProperties}
      onClick={() => changed?.(!value)}
    >
      <span className={styles.knob}>{value ? '使用中' : '未使用'}</span>
    </button>
  )
}
