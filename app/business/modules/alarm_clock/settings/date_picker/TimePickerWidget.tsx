import { type CSSProperties, useState } from 'react'
import { WheelColumn } from '#common/ui/wheel/WheelColumn.tsx'
import { useNotifier } from '#platform'
import { DateTimeFormatter } from './DateTimeFormatter.ts'
import styles from './TimePickerWidget.module.css'
import { type TimeLimits, type TimeOfDay, TimeSelection, type Unit } from './TimeSelection.ts'

interface DateTimePickerTheme {
  wheelBackground: string
  columnHeight: number
  rowHeight: number
  rowTextStyle: CSSProperties
  selectedRowTextStyle: CSSProperties
}

const text = { color: '#000046', fontSize: 16 }
const plainTheme: DateTimePickerTheme = {
  wheelBackground: '#fff',
  columnHeight: 210,
  rowHeight: 36,
  rowTextStyle: text,
  selectedRowTextStyle: text,
}

const units: Readonly<Record<string, { unit: Unit; label: string }>> = {
  H: { unit: 'hour', label: '时' },
  m: { unit: 'minute', label: '分' },
  s: { unit: 'second', label: '秒' },
}

/** The limits and the start count when it first shows. */
interface Props extends TimeLimits {
  /** A wheel for each field: hours "H", minutes "m", seconds "s"; two letters write two digits. */
  dateFormat?: string
  pickerTheme?: DateTimePickerTheme
  /** Told of each time that passes while a wheel turns, and of the rows of its hour, minute and second. */
  onChange?: (time: TimeOfDay, rows: [hour: number, minute: number, second: number]) => void
}

/** Wheels side by side on which a time of day is chosen. */
export function TimePickerWidget({
  dateFormat = 'HH:mm:ss',
  pickerTheme: theme = plainTheme,
  onChange,
  ...limits
}: Props) {
  const [selection] = useState(() => new TimeSelection(limits))
  useNotifier(selection)
  const choose = (unit: Unit) => (row: number) => {
    if (!selection.choose(unit, row)) return
    onChange?.(selection.time, [
      selection.rowOf('hour'),
      selection.rowOf('minute'),
      selection.rowOf('second'),
    ])
  }
  return (
    <div className={styles.wheels} style={{ height: theme.columnHeight, background: theme.wheelBackground }}>
      {DateTimeFormatter.splitDateFormat(dateFormat).map((field) => {
        const { unit, label } = units[field[0]]
        return (
          <div key={field} className={styles.wheel}>
            <WheelColumn
              label={label}
              count={selection.count(unit)}
              index={selection.rowOf(unit)}
              onChange={choose(unit)}
              row={(row, isChosen) => (
                <span style={isChosen ? theme.selectedRowTextStyle : theme.rowTextStyle}>
                  {DateTimeFormatter.formatDateTime(selection.valueAt(unit, row), field)}
                </span>
              )}
              rowHeight={theme.rowHeight}
              round
            />
            <span className={styles.unit}>{label}</span>
          </div>
        )
      })}
    </div>
  )
}
