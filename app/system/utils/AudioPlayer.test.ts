/*
 * Plays generated silence, stored files and missing addresses through a real `AudioPlayer` in a
 * browser and checks the order of its events. A fresh player for each test writes its track id and
 * status into the shared `heard`, which is emptied before the test. `hears` then polls that list,
 * because statuses arrive some time after `play` has completed.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { localFiles } from '#platform'
import { host } from '#sandbox/testing.ts'
import { AudioPlayer } from './AudioPlayer.ts'

/** Silence of this length. */
function silence(seconds: number): Blob {
  // One byte per sample at 8000 samples a second: 60 seconds give 480,000 bytes, 0.1 seconds 800.
  // The head is eleven 32-bit numbers, 44 bytes, and its second number counts all that follows the
  // first eight: 36 + size. Samples of 8 bits are unsigned, so silence is 128, not 0.
  const size = 8000 * seconds
  const [riff, wave, fmt, data] = [0x46464952, 0x45564157, 0x20746d66, 0x61746164]
  const head = Int32Array.of(riff, 36 + size, wave, fmt, 16, 0x10001, 8000, 8000, 0x80001, data, size)
  return new Blob([head, new Uint8Array(size).fill(128)], { type: 'audio/wav' })
}

const long = URL.createObjectURL(silence(60))
const short = URL.createObjectURL(silence(0.1))
const heard: string[] = []
let player: AudioPlayer

// Browsers stay silent until somebody has touched the page.
beforeAll(() => userEvent.click(document.body))
beforeEach(() => {
  heard.length = 0
  player = new AudioPlayer()
  player.addListener(() => heard.push(`${player.model?.mediaInfo.id} ${player.model?.playStatus}`))
})
afterEach(() => player.dispose())

const hears = (...events: string[]) => vi.waitFor(() => expect(heard).toEqual(events))

test('tells what plays, and that it came to its end', async () => {
  await player.play(short, { mediaId: '12' })
  expect([player.isPlaying, `${player.model?.mediaInfo}`]).toEqual([
    false,
    `MediaInfo{id: 12, uri: ${short}}`,
  ])
  // Still empty, since setting the idle model notifies nobody.
  expect(heard).toEqual([])
  await hears('12 playing', '12 completed')
})

test('a new track ends the old one, and of several requests the last wins', async () => {
  await player.play(long, { mediaId: '1' })
  await hears('1 playing')
  void player.play(long, { mediaId: '2' })
  void player.play(long, { mediaId: '3' })
  // Requests 2 and 3 wait for the same release of track 1; then 2 finds a newer request and leaves
  // without a model or an event.
  await hears('1 playing', '1 completed', '3 playing')

  void player.play(long, { mediaId: '4' })
  await player.pause()
  // Time for track 4 to be heard, should `pause` have failed to cancel its waiting request.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect([player.isPlaying, heard.at(-1)]).toEqual([false, '3 completed'])
})

test('without an address everything stays as it is', async () => {
  await player.play(long)
  await hears('null playing')
  // Returns before it counts as a request or releases anything, so the long track plays on.
  await player.play('')
  await player.play(null)
  expect([player.isPlaying, player.model?.mediaInfo.uri]).toEqual([true, long])
})

test('an address without a sound ends in an error, and the next track plays', async () => {
  await player.play('/no-such-sound.mp3', { mediaId: '1' })
  await hears('1 error')
  await player.play('file:///support/none.mp3', { mediaId: '2' })
  await vi.waitFor(() => expect(heard.at(-1)).toBe('2 error'))
  await localFiles.write('/support/早安.wav', silence(60))
  await player.play(encodeURI('file:///support/早安.wav'), { mediaId: '3' })
  await vi.waitFor(() => expect(heard.at(-1)).toBe('3 playing'))
})

test('falls silent when the app leaves the foreground, and stays so', async () => {
  await player.play(long, { mediaId: '1' })
  await hears('1 playing')
  host.visibility.set('background')
  await hears('1 playing', '1 completed')
  host.visibility.set('foreground')
  player.dispose()
  // Still two events: neither the return to the foreground nor `dispose` adds one.
  expect([player.isPlaying, player.model, heard.length]).toEqual([false, null, 2])
})
