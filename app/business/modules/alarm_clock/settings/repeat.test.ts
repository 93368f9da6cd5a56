/*
 * Reads and rewrites weekday lists: duplicates and invalid entries drop out, and Sunday comes
 * first.
 */
import { expect, test } from 'vitest'
import { readRepeat, writeRepeat } from './repeat.ts'

test.each([
  [null, ''],
  ['', ''],
  ['3,1,7', '7,1,3,'],
  ['1,,1,3,7,', '7,1,3,'],
  ['0,8,x,6,-1,', '6,'],
  ['1,2,3,4,5,6,7,', '7,1,2,3,4,5,6,'],
])('the weekdays of "%s" are stored as "%s"', (text, stored) => {
  expect(writeRepeat(readRepeat(text))).toBe(stored)
})
