import { expect, test, vi } from 'vitest'
import type { VideoValue } from '#platform'
import { FakeVideo } from '#sandbox/FakeVideo.ts'
import { type EasyEvent, EasyEvents } from '#system/utils/EasyEvents.ts'
import { PlayMode } from '../PlayMode.ts'
import { PlayerSimpleListener } from './PlayerSimpleListener.ts'
import { PlayerStateTask } from './PlayerStateTask.ts'
import { VideoTaskSender } from './VideoTaskSender.ts'

type Step = Partial<Omit<VideoValue, 'aspectRatio'>>

/** What a listener's callbacks hear of each step. */
function heard(steps: Step[]): string[][] {
  const video = new FakeVideo()
  let told: string[] = []
  const tell = (name: string) => (what?: unknown) => void told.push(`${name} ${what ?? ''}`.trim())
  const listener = new PlayerSimpleListener(video.value, {
    onPrepared: () => tell('prepared')(),
    onPlayingStatus: tell('playing'),
    onPositionChanged: ({ position }) => tell('at')(position),
    onError: tell('error'),
    onCompleted: tell('completed'),
    onBuffering: tell('buffering'),
  })
  video.addListener(listener.getDelegateListener(video))
  return steps.map((step) => {
    told = []
    video.emit(step)
    return told
  })
}

const prepared: Step = { duration: 10_000, isLooping: true }

test.each<[string, Step[], string[][]]>([
  [
    'prepares once, plays and loops',
    [prepared, { isPlaying: true }, { position: 9500 }, { position: 20 }, { position: 300 }],
    [['prepared'], ['playing true'], ['at 9500'], ['completed'], ['at 300']],
  ],
  [
    'hears a play that comes with a jump',
    [prepared, { isPlaying: true, position: 3000 }, { isPlaying: false }],
    [['prepared'], ['playing true', 'at 3000'], ['playing false']],
  ],
  [
    'takes no step of a very short video for its end',
    [
      { ...prepared, duration: 1500 },
      { isPlaying: true },
      { position: 600 },
      { position: 850 },
      { position: 20 },
    ],
    [['prepared'], ['playing true'], ['at 600'], ['at 850'], ['completed']],
  ],
  [
    'tells an error once, and a real end',
    [{ error: 'lost' }, { error: 'lost', isBuffering: true }, { duration: 100, position: 100, error: null }],
    [['error lost'], ['buffering'], ['completed']],
  ],
])('a follower %s', (_, steps, told) => {
  expect(heard(steps)).toEqual(told)
})

test('the state goes from playing to its end and back, and an error is final', () => {
  const onCompleted = vi.fn()
  const video = new FakeVideo()
  const task = new PlayerStateTask({ onCompleted })
  task.controller = video
  video.addListener(task.onChange)
  const states = (
    [
      { isBuffering: true },
      { duration: 1000 },
      { isPlaying: true },
      { isPlaying: false, position: 1000 },
      {},
      { isPlaying: true, position: 0 },
      { error: 'lost' },
      { error: null },
    ] as Step[]
  ).map((step) => {
    video.emit(step)
    return task.state
  })
  expect(states).toEqual(['none', 'playing', 'playing', 'pause', 'completed', 'playing', 'error', 'error'])
  expect(onCompleted).toHaveBeenCalledOnce()
})

test.each<[string, PlayMode, number[], number[]]>([
  ['the steps of playing, none of its jumps', PlayMode.Normal, [500, 1499, 40_000, 40_500, 41_001], [3]],
  ['up to the first wrap only', PlayMode.Normal, [900, 1400, 0, 900, 1800], [1]],
  ['nothing at all that was seen', PlayMode.Normal, [], [0]],
  ['no other kind of video', PlayMode.Feed, [900, 1800], []],
])('the watched time counts %s', async (_, playMode, positions, sent) => {
  const seconds: (number | null)[] = []
  const valueListener = ({ payload }: EasyEvent<number>) => void seconds.push(payload)
  EasyEvents.register('highlightOnce', { valueListener })
  const video = new FakeVideo()
  const sender = new VideoTaskSender({ videoId: '1', playMode })
  video.addListener(sender.getPlayerListener(video))
  video.emit({ duration: 60_000, isLooping: true })
  for (const position of positions) video.emit({ position, isPlaying: true })
  sender.close()
  sender.close()
  expect(seconds).toHaveLength(0)
  await Promise.resolve()
  expect(seconds).toEqual(sent)
  EasyEvents.unregister('highlightOnce', { listener: valueListener })
})
