/*
 * Checks that a chosen time stays within its limits, that the number of rows follows the chosen
 * hour and minute, and that steps of minutes round down to a row.
 */
import { expect, test, vi } from 'vitest'
import { type TimeOfDay, TimeSelection, type Unit } from './TimeSelection.ts'

const time = (text: string): TimeOfDay => {
  const [hour, minute, second = 0] = text.split(':').map(Number)
  return { hour, minute, second }
}
const written = ({ time: { hour, minute, second } }: TimeSelection) => [hour, minute, second].join(':')
const units = ['hour', 'minute', 'second'] as const
const workingDay = { min: time('08:30:15'), max: time('18:45:50') }

// Clamping goes from hour to second. 20:00:00 becomes 18:0:0 and not 18:45:50, because minute 0 is
// allowed in hour 18. That hour then has the minutes 0 to 45, which makes 46 rows.
test.each<[string, string, [Unit, number] | null, string, number[]]>([
  ['begins at the first time when its start lies before', '06:10:05', null, '8:30:15', [11, 30, 45]],
  ['begins in the last hour when its start lies after', '20:00:00', null, '18:0:0', [11, 46, 60]],
  ['moves minute and second up in the first hour', '12:10:05', ['hour', 0], '8:30:15', [11, 30, 45]],
  ['moves only the second in the first minute', '08:40:05', ['minute', 0], '8:30:15', [11, 30, 45]],
  ['leaves the rest alone between two free hours', '12:10:05', ['hour', 5], '13:10:5', [11, 60, 60]],
])('%s', (_, start, choice, chosen, counts) => {
  const selection = new TimeSelection({ ...workingDay, start: time(start) })
  if (choice) expect(selection.choose(...choice)).toBe(true)
  expect(written(selection)).toBe(chosen)
  expect(units.map((unit) => selection.count(unit))).toEqual(counts)
})

test('minutes in steps reach the last one, and a start between two steps stays until the wheel turns', () => {
  const limits = { min: time('7:00'), max: time('7:45'), start: time('7:07'), minuteDivider: 5 }
  const selection = new TimeSelection(limits)
  const told = vi.fn()
  selection.addListener(told)
  // 45 / 5 + 1 gives 10 rows, and 7 / 5 rounds down to row 1 although the time remains 7:07.
  expect([selection.count('minute'), selection.rowOf('minute'), written(selection)]).toEqual([10, 1, '7:7:0'])
  selection.choose('minute', 9)
  expect(written(selection)).toBe('7:45:0')
  // Row 9 is already chosen, so the listener isn't told a second time.
  expect(selection.choose('minute', 9)).toBe(false)
  expect(told).toHaveBeenCalledTimes(1)
})
