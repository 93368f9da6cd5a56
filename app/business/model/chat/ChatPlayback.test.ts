/*
 * Checks which lines show when a conversation is opened, and how one is then played line by line.
 * Scripts are written in a small notation, and a fake progress store stands in for the fan's
 * record. Waits end only when a test ends them, so every state between two lines can be looked at
 * without real delays.
 */
import { expect, test } from 'vitest'
import { ChatTopic } from '#business/bean/chat/ChatTopic.ts'
import { ChatTopicPackage } from '#business/bean/chat/ChatTopicPackage.ts'
import { ChatPlayback } from './ChatPlayback.ts'
import { readOn } from './readOn.ts'

/** "s2 u3,4" is a line of the star's that leads to line 2, and one of the fan's that leads to 3 or 4; "~" waits first. */
function script(text: string): ChatTopicPackage {
  // Ids count from 1 by position, so in "s2 u3,4" the first line has id 1 and leads to the second.
  const MessageList = text.split(' ').map((line, index) => ({
    MessageId: index + 1,
    IsProtagonist: line.includes('u'),
    MessageType: 0,
    NextMessageIds: line.match(/\d+/g)?.map(Number) ?? [],
    PreviousMessage: line.startsWith('~') ? '对方正在输入…' : '',
    MessageInterval: 1.5,
  }))
  return ChatTopicPackage.fromJson({ MessageList })
}

// Each row gives the script, the lines already reached and the lines that should show. Reading on
// stops at a question, before a later line of the fan's, at the end, or where the script leads to
// no new line.
test.each([
  ['a new conversation up to its question', 's2 s3 s4,5 u u', [], [1, 2, 3]],
  ['a new one that asks at once', 's2,3 u u', [], [1]],
  ['a new one of one line', 's', [], [1]],
  ['no further than the question', 's2 s3,4 u u', [1, 2], [1, 2]],
  ['before an answer without a choice', 's2 s3 u4 s', [1], [1, 2]],
  ['on from an answer, to the end', 's2,3 u4 u4 s5 s', [1, 2], [1, 2, 4, 5]],
  ["on from the fan's first word", 'u2 u3 s4,5 u u', [], [1, 2, 3]],
  ['a script that leads back', 's2 s3 s1', [], [1, 2, 3]],
  ['a script that leads to itself', 's1', [], [1]],
  ['a script that leads nowhere', 's2 s9', [], [1, 2]],
  ['a script that leads to line 0', 's2 s0', [], [1, 2]],
  ['a record longer than its script', 's2 s', [1, 2, 3], [1, 2, 3]],
])('opening shows %s', (_name, lines, record, shown) => {
  expect(readOn(record, script(lines))).toEqual(shown)
})

/** Plays with a clock that the test turns: `pass` ends the wait under way and answers how long it was. */
function play(lines: string, record: number[]) {
  const topic = new ChatTopic({ topicId: '1' })
  const reached: [number, boolean][] = []
  const waits: { ms: number; pass: () => void }[] = []
  let known: readonly number[] = record
  const playback = new ChatPlayback(
    {
      of: () => known,
      reach: (_topic, ids, isEnd) => {
        // The next `of` must see the new line, or the playback would go on from the old place and
        // reach the same line again.
        known = ids
        reached.push([ids.at(-1)!, isEnd])
      },
    },
    (ms) => new Promise((pass) => waits.push({ ms, pass })),
  )
  const pass = async () => {
    const wait = waits.shift()
    wait?.pass()
    // A timer runs after all pending promise callbacks, so the playback has gone on to its next
    // wait or stop before the test looks.
    await new Promise((turn) => setTimeout(turn))
    return wait?.ms ?? null
  }
  // Not awaited: the promise settles only after waits that the test itself has yet to end.
  const reply = () => void playback.reply(topic, script(lines))
  reply()
  return { playback, reached, pass, reply, topic, known: () => known }
}

test('the star goes on up to the next question, and a line counts before it is written', async () => {
  const { playback, reached, pass, reply } = play('s2 s3 ~s4 s5,6 u u', [1])
  expect(playback.notice).toBe('对方正在输入…')
  expect(playback.step?.at).toBe(2)
  expect(reached).toEqual([
    [2, false],
    [3, false],
  ])
  // Ignored, because a step is under way; a second run would reach lines twice.
  reply()
  expect(await pass()).toBe(1500)
  expect([playback.notice, playback.step?.at, playback.answers, playback.busy]).toEqual([
    null,
    4,
    [5, 6],
    false,
  ])
  expect(reached.map(([id]) => id)).toEqual([2, 3, 4])
})

test('an answer is followed up to the end, which counts once, and then the rest comes back in two steps', async () => {
  const { playback, reached, pass } = play('s2,3 u4 u4 s5 s', [1])
  void playback.answer(5)
  expect(playback.answers).toEqual([2, 3])
  void playback.answer(3)
  void playback.answer(2)
  expect([playback.step?.at, playback.answers, playback.busy]).toEqual([3, [], true])
  expect(await pass()).toBe(100)
  expect(reached).toEqual([
    [3, false],
    [4, false],
    [5, true],
  ])
  expect([playback.step?.stage, await pass()]).toEqual(['resting', 600])
  expect([playback.step?.stage, await pass()]).toEqual(['closing', 600])
  // No wait is left, hence the null.
  expect([playback.step, playback.busy, await pass()]).toEqual([null, false, null])
})

test('a choice that is put away can be opened again', async () => {
  const { playback, reached, pass, reply } = play('s2,3 u u', [1])
  void playback.cancelAnswer()
  reply()
  expect([playback.answers, playback.busy]).toEqual([[], true])
  await pass()
  await pass()
  reply()
  // Putting the choice away records nothing, so the same question comes up again.
  expect([playback.answers, playback.busy, reached]).toEqual([[2, 3], false, []])
})

// Lines that were already said are not offered again, which keeps a circular script from playing
// for ever.
test.each([
  ['leads back', 's2 s3 s2', 3],
  ['leads nowhere', 's2 s3 s9', 3],
  ['offers only what was said', 's2 s1,2', 2],
])('a script that %s ends there, without counting as an end', async (_name, lines, last) => {
  const { playback, reached, pass } = play(lines, [1])
  expect([playback.step?.stage, playback.step?.at]).toEqual(['resting', last])
  await pass()
  await pass()
  expect(playback.step).toBeNull()
  // The last line still names a next one, so it isn't the script's own end.
  expect(reached.every(([, isEnd]) => !isEnd)).toBe(true)
})

test('what is played for one fan stops when another comes', async () => {
  const { playback, reached, pass } = play('s2 ~s3 s', [1])
  playback.dispose()
  await pass()
  expect(reached).toEqual([[2, false]])
})
