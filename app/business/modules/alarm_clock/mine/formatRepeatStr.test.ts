/*
 * Pins the wording for no days, some days and whole weeks, with trailing commas, duplicates and a
 * day past seven.
 */
import { expect, test } from 'vitest'
import { formatRepeatStr } from './formatRepeatStr.ts'

test.each([
  [null, '不重复'],
  ['', '不重复'],
  ['7,1,2,3,4,5,6,', '每天'],
  ['7,1,3,', '周一、周三、周日'],
  ['7,1', '周一、周日'],
  ['2,2,', '周二、周二'],
  ['1,2,3,4,5,6,7,8,', '周一、周二、周三、周四、周五、周六、周日'],
])('"%s" reads %s', (repeat, text) => {
  expect(formatRepeatStr(repeat)).toBe(text)
})
