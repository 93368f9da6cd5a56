/*
 * Checks how numbers are written into formats and how formats are split into fields.
 */
import { expect, test } from 'vitest'
import { DateTimeFormatter } from './DateTimeFormatter.ts'

// Where a format has no letter to replace, as in "号", the bare number comes out.
test.each([
  [7, 'HH', '07'],
  [7, 'H', '7'],
  [2024, 'yy', '24'],
  [2024, 'yyyy', '2024'],
  [3, 'MMMM', '03'],
  [3, 'M月', '3月'],
  [1, 'EEEE', '星期一'],
  [7, 'E', '周日'],
  [5, '', '5'],
  [5, '号', '5'],
])('%i as "%s" is %s', (value, format, text) => {
  expect(DateTimeFormatter.formatDateTime(value, format)).toBe(text)
})

test('a format falls into its fields', () => {
  // Taken off its class, so it must not use `this`.
  const { splitDateFormat } = DateTimeFormatter
  expect(splitDateFormat('')).toEqual([])
  expect(splitDateFormat('HH - mm')).toEqual(['HH', 'mm'])
  expect(splitDateFormat('yyyy-MM-dd HH:mm', { mode: 'datetime' })).toEqual(['yyyy-MM-dd', 'HH', 'mm'])
  expect(splitDateFormat('HH:mm', { mode: 'datetime' })).toEqual(['yyyy-MM-dd', 'HH', 'mm'])
})
