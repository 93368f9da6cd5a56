import { afterEach, expect, test, vi } from 'vitest'
import { ColorUtils } from './ColorUtils.ts'
import { DateUtil } from './DateUtil.ts'
import { DurationUtil } from './DurationUtil.ts'
import { JsonUtil } from './JsonUtil.ts'
import { ListUtil } from './ListUtil.ts'
import { LogUtil } from './LogUtil.ts'
import { MapUtil } from './MapUtil.ts'
import { MathUtil } from './MathUtil.ts'
import { MD5Utils } from './MD5Utils.ts'
import { NumUtil } from './NumUtil.ts'
import { redact } from './redact.ts'
import { StringUtil } from './StringUtil.ts'
import { TimeUtils } from './TimeUtils.ts'

afterEach(() => vi.restoreAllMocks())

test.for([
  ['FFFFFF', '#ffffffff'],
  ['#FFF', '#ffffff00'],
  ['#GG0000', '#ffffff00'],
  ['#-10000', '#ffffff00'],
  ['#FF0000', '#ff0000ff'],
  ['#80FF0000', '#ff000080'],
])('the colour %s is %s in CSS', ([text, css]) => {
  expect(ColorUtils.hexStr2Color(text)).toBe(css)
})

test('colours take an opacity', () => {
  expect(ColorUtils.parse('#FF0000', { alpha: 0.5 })).toBe('#ff00007f')
  expect(ColorUtils.parse('#80FF0000')).toBe('#ffffff00')
  expect(ColorUtils.parse(null)).toBe('#ffffff00')
  expect(ColorUtils.parseInt(0x99_00_34_56, { alpha: 0.14 })).toBe('#00345623')
})

test.for([
  [-12_345, '-12345', '-12345'],
  [9999, '9999', '9999'],
  [10_000, '1w', '1万'],
  [10_001, '1.0w', '1.00万'],
  [12_345, '1.2w', '1.23万'],
  [15_000, '1.5w', '1.50万'],
  [19_999, '2w', '2万'],
  [123_456, '12.3w', '12万+'],
  [999_999, '100w', '100万'],
  [1_234_567, '123w+', '123万+'],
  [99_999_999, '10000w', '10000万'],
  [100_000_000, '9999w+', '10000万'],
  [999_999_999, '9999w+', '100000万'],
  [1_000_000_000, '9999w+', '99999万+'],
] as const)('%i shows as %s and %s', ([count, w, wan]) => {
  expect([NumUtil.formatNumDisplay(count), NumUtil.formatNumDisplay_CN(count)]).toEqual([w, wan])
})

test.for([12, '12', -3, 'abc', '', '1e3', 1.5, null, {}])('a parameter of %j', (value) => {
  expect(NumUtil.integerOf(value)).toBe([12, '12', -3].includes(value as number) ? Number(value) : null)
})

test.for([
  ['2024-01-02', new Date(2024, 0, 2)],
  ['2024-01-02 03:04:05', new Date(2024, 0, 2, 3, 4, 5)],
  ['2024-01-02T03:04:05.120', new Date(2024, 0, 2, 3, 4, 5, 120)],
  ['2024-01-02T03:04:05Z', new Date(Date.UTC(2024, 0, 2, 3, 4, 5))],
  ['2024-01-02 03:04:05+0800', new Date(Date.UTC(2024, 0, 1, 19, 4, 5))],
] as const)('reads the date %s', ([text, date]) => {
  expect(DateUtil.fromString(text)).toEqual(date)
})

test.for(['', 'soon', '2024-13-01', 'May 1 2024'])('refuses the date "%s"', (text) => {
  expect(() => DateUtil.fromString(text)).toThrow(SyntaxError)
})

test('lengths of time as text', () => {
  expect([83_000, 59_999, 3_600_000, 3_723_000, 90_000_000].map(DateUtil.format)).toEqual([
    '01:23',
    '00:59',
    '01:00:00',
    '01:02:03',
    '25:00:00',
  ])
  expect(DateUtil.toTimeDescrip(86_400_000 + 3_909_999)).toBe('01小时05分09秒')
  expect(DurationUtil.toHMS(3_725_000)).toBe('01:02:05:')
  expect([0.1, 0.0015, 5].map(DurationUtil.second)).toEqual([100, 1, 5000])
})

test('seconds since the epoch', () => {
  vi.useFakeTimers({ now: 1_700_000_001_500 })
  expect(TimeUtils.timeStamp()).toBe(1_700_000_002)
  const midnight = new Date(2024, 0, 2).getTime()
  expect(DateUtil.toSameDayTimeStamp(midnight / 1000 + 86_399)).toBe(midnight / 1000)
  expect(TimeUtils.dateToTimeStamp('2024-01-02')).toBe(midnight * 1000)
})

test('a value between two bounds', () => {
  const scale = (width: number) => MathUtil.lerp(0.91, 1.15, MathUtil.normal(360, 411, width))
  expect([320, 360, 385.5, 411, 430].map(scale).map((value) => value.toFixed(2))).toEqual([
    '0.91',
    '0.91',
    '1.03',
    '1.15',
    '1.15',
  ])
})

test('lists, maps and texts that may be absent', () => {
  expect([ListUtil.elementAt([1], 1), ListUtil.elementAt(null, 0), ListUtil.last([1, 2])]).toEqual([
    null,
    null,
    2,
  ])
  expect(() => ListUtil.elementAt([1], -1)).toThrow(/index/)
  expect([
    MapUtil.get({ a: null }, 'a', { def: 1 }),
    MapUtil.get({}, 'toString'),
    MapUtil.get(null, 'a'),
  ]).toEqual([1, null, null])
  expect([StringUtil.isBlank('   '), StringUtil.isNotEmpty('   '), StringUtil.isBlank(null)]).toEqual([
    true,
    true,
    true,
  ])
})

test('JSON text becomes a value or the text of an error', () => {
  const read = (jsonStr: string | null) => JsonUtil.fromJson({ jsonStr, fromJson: ({ id }) => id })
  expect(read('{"id":5}')).toMatchObject({ data: 5, isSuccess: true })
  expect(read('').errMsg).toBe('jsonStr empty')
  expect([read('[1,2]'), read('{'), read(null)].map(({ isSuccess }) => isSuccess)).toEqual([
    false,
    false,
    false,
  ])
  expect(JsonUtil.toJson({ toJson: () => ({ id: 5 }) }).data).toBe('{"id":5}')
  expect(JsonUtil.toJson({ toJson: () => ({ id: 5n }) }).isSuccess).toBe(false)
})

test('the digest is that of the UTF-8 bytes', () => {
  expect(MD5Utils.generateMd5('星港')).toBe('0b79f832347c04f06380f78544bf891a')
})

test('a log line tells the time, the tag and the level, and no secret', () => {
  vi.useFakeTimers({ now: new Date(2024, 0, 2, 9, 5, 7, 42) })
  const line = vi.spyOn(console, 'log').mockImplementation(() => {})
  LogUtil.info({ tag: 'T', msg: 'm' })
  LogUtil.info({
    msg: redact({ id: 5, data: [{ token: 'x', Authorization: 'y' }], address: { mobile: 138 } }),
  })
  LogUtil.log({ msg: 'debugging' })
  expect(line.mock.calls).toEqual([
    ['[09:05:07:042][T][Info] m'],
    ['[09:05:07:042][Info] {"id":5,"data":[{"token":"***","Authorization":"***"}],"address":"***"}'],
  ])
})
