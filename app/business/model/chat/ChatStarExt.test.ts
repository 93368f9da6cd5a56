/*
 * Checks the texts a fan reads around a star's messages, and how long a conversation stays open.
 * Names are put into placeholders, expiry is tested at its exact second, and times are worded
 * against a fixed clock.
 */
import { expect, test, vi } from 'vitest'
import { ChatStar } from '#business/bean/chat/ChatStar.ts'
import { ChatTopic } from '#business/bean/chat/ChatTopic.ts'
import { ChatModelConvert } from './ChatModelConvert.ts'
import { ChatStarExt } from './ChatStarExt.ts'

// The star's own name for the fan wins over the user name, and the word in the placeholder is the
// last resort. "$&" must come out as typed, not as a replacement pattern.
test.each([
  ['the name that the star uses', '小水手', '来信', '你好，小水手和小水手'],
  ["the fan's own name", '', '来信', '你好，来信和来信'],
  ['a name that looks like a pattern', '', '$& $1', '你好，$& $1和$& $1'],
  ['the word of the script', '', null, '你好，朋友和你'],
])('a star says %s', (_name, forNamed, userName, said) => {
  const star = new ChatStar({ forNamed })
  expect(ChatStarExt.formatStarMsg(star, '你好，<u:朋友>和<u:你>', userName)).toBe(said)
})

test('a conversation can be answered up to its last second', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const topic = new ChatTopic({ startAt: 1000, validity: 24 })
  // 24 hours are 86,400 seconds, so 1000 + 86,400 = 87,400 is the last open second.
  expect([topic.isExpire(87_400), topic.isExpire(87_401)]).toEqual([false, true])
  // A validity of 0 sets no limit, while a missing start counts as expired.
  expect(new ChatTopic({ startAt: 1000, validity: 0 }).isExpire(1e10)).toBe(false)
  expect(new ChatTopic({ validity: 24 }).isExpire(0)).toBe(true)
  expect(log).toHaveBeenCalledOnce()
  log.mockRestore()
})

test('times are as short as they can be', () => {
  // Months count from 0, so this is 9 March, five past midnight: 23:59 is six minutes ago and yet
  // yesterday.
  vi.useFakeTimers({ now: new Date(2026, 2, 9, 0, 5) })
  const at = (...time: [day: number, hour: number, minute: number]) =>
    new Date(2026, 2, ...time).getTime() / 1000
  const texts = [at(9, 0, 0), at(8, 23, 59), at(5, 7, 3), at(10, 9, 5)].map((seconds) => [
    ChatModelConvert.toRelativeTime(seconds),
    ChatModelConvert.toRelativeTimeWithHourMinute(seconds),
  ])
  expect(texts).toEqual([
    ['00:00', '00:00'],
    ['昨天', '昨天 23:59'],
    ['3月5日', '3月5日 07:03'],
    ['09:05', '09:05'],
  ])
})
