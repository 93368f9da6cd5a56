// Makes the sandbox's media from their sources: `node sandbox/media/build.mjs [pictures] [films] [covers] [voices] [sounds]`,
// everything unless some are named. What it makes is committed: only who changes it needs the tools.
import { execFileSync, spawn, spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { findChromium } from '../../tools/chromium.mjs'
import { films, movingCovers, streamed } from './films.mjs'
import { installMotion } from './motion.mjs'
import { lullaby, rate, sounds, Tape, tune } from './music.mjs'
import { portraits } from './pictures.mjs'
import { openRenderer } from './renderer.mjs'
import { things } from './things.mjs'
import { sentences } from './voices.mjs'

const path = (relative) => fileURLToPath(new URL(relative, import.meta.url))
const files = path('files/')
const fps = 25
const pictures = [...portraits, ...things]
/**
 * Numbers each star's lines from 1, so the first line of `lanlan` becomes `lanlan-voice-1`. The
 * number comes from the position: a line put in between renames those after it.
 */
const voices = Object.entries(sentences).flatMap(([star, { voice, lines }]) =>
  lines.map(([text, pinyin], i) => ({ name: `${star}-voice-${i + 1}`, star, voice, text, pinyin })),
)

/**
 * Only a tool that can't be started sets error. The exit status isn't looked at, so a tool that
 * doesn't know `-version` still counts as installed.
 */
const missing = ['cwebp', 'ffmpeg', 'espeak-ng'].filter(
  (tool) => spawnSync(tool, ['-version']).error !== undefined,
)
if (findChromium() === null) missing.push('chromium')
if (missing.length > 0) {
  console.error(`Please install ${missing.join(', ')} first.`)
  process.exit(1)
}

/** Works through the jobs, some side by side. */
async function inTurn(jobs, workers, work) {
  // The workers share one copy of the list, and the caller's stays whole. Taking a job is a single
  // synchronous step, so no two workers get the same one; with 3 workers at most 3 jobs are under
  // way.
  const open = [...jobs]
  const worker = async () => {
    for (let job = open.shift(); job !== undefined; job = open.shift()) await work(job)
  }
  await Promise.all(Array.from({ length: workers }, worker))
}

/**
 * Returns what ffmpeg writes to its standard output, up to 256 MiB, which makeVoice needs for raw
 * samples. A failing run throws and so ends the build.
 */
const ffmpeg = (args, input) =>
  execFileSync('ffmpeg', ['-y', '-v', 'error', ...args], { input, maxBuffer: 1 << 28 })

async function makePictures(renderer) {
  await inTurn(pictures, 3, ({ name, svg, width }) => renderer.webp(svg, width, `${files}${name}.webp`))
}

async function makeFilm(renderer, { name, star, svg, size: [width, height], seconds, mood, push }) {
  // The sound is written first, because the encoder started below reads it as its second input
  // beside the pictures.
  const tape = join(renderer.folder, `${name}.wav`)
  writeFileSync(tape, tune(star, mood, seconds).wav())

  const page = await renderer.browser.newPage({ viewport: { width, height } })
  // The viewBox has to begin at `0 0` and use whole numbers; otherwise there is no match and
  // taking it apart throws.
  const [, w, h] = svg.match(/viewBox="0 0 (\d+) (\d+)"/)
  // Puts all that follows the definitions into one group, so that the whole scene moves together.
  // Its point lies at half the width and 55% of the height: for a viewBox of 1600 by 900, about
  // 800 and 495.
  const scene = svg
    .replace('</defs>', `</defs><g data-move="push ${push} ${w / 2} ${h * 0.55}">`)
    .replace(/<\/svg>\s*$/, '</g></svg>')
  await page.setContent(`<style>body{margin:0}svg{display:block;width:100vw;height:100vh}</style>${scene}`)
  await page.evaluate(installMotion)

  // A key frame falls every 50 frames, which is two seconds at 25 a second, and scene changes add
  // none. makeStream relies on this: it copies the video without encoding it again and so can cut
  // only at key frames.
  const encoder = spawn(
    'ffmpeg',
    [
      ...['-y', '-v', 'error', '-f', 'image2pipe', '-framerate', fps, '-c:v', 'mjpeg', '-i', '-', '-i', tape],
      // Browsers show these colours nearest to those of the cover.
      ...['-vf', 'scale=in_range=pc:out_range=tv:out_color_matrix=bt601:flags=accurate_rnd+full_chroma_int'],
      ...['-pix_fmt', 'yuv420p', '-colorspace', 'smpte170m', '-color_range', 'tv'],
      ...['-color_primaries', 'bt709', '-color_trc', 'bt709'],
      ...['-c:v', 'libx264', '-threads', '1', '-preset', 'slower', '-tune', 'animation', '-crf', '27'],
      ...['-g', fps * 2, '-keyint_min', fps * 2, '-sc_threshold', '0'],
      ...['-c:a', 'aac', '-b:a', '64k', '-t', seconds, '-movflags', '+faststart', `${files}${name}.mp4`],
    ].map(String),
    { stdio: ['pipe', 'inherit', 'inherit'] },
  )
  // Waiting for the end is set up before the first frame is written, so an early exit of ffmpeg
  // isn't missed.
  const closed = once(encoder, 'close')
  for (let frame = 0; frame < seconds * fps; frame++) {
    // Runs from 0 to just below 1: a film of 10 seconds has 250 frames, and the last is drawn at
    // 0.996.
    await page.evaluate((u) => window.showAt(u), frame / (seconds * fps))
    const picture = await page.screenshot({ type: 'jpeg', quality: 98 })
    // A false from write means that the pipe's buffer is full. Waiting for drain keeps the
    // screenshots from piling up in memory when ffmpeg is slower than the browser.
    if (!encoder.stdin.write(picture)) await once(encoder.stdin, 'drain')
  }
  // Closing the pipe tells ffmpeg that no more pictures come; without it the wait below would not
  // end.
  encoder.stdin.end()
  const [status] = await closed
  await page.close()
  if (status !== 0) throw new Error(`${name}: ffmpeg ended with ${status}`)
  if (name === streamed) makeStream(name)
}

function makeStream(name) {
  const folder = `${files}${name}-hls/`
  // The old folder goes first, as a film that has become shorter would otherwise leave its last
  // segments behind.
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder)
  ffmpeg([
    ...['-i', `${files}${name}.mp4`, '-c', 'copy', '-f', 'hls', '-hls_time', '2'],
    ...['-hls_playlist_type', 'vod', '-hls_segment_filename', `${folder}%d.ts`, `${folder}index.m3u8`],
  ])
}

/**
 * Reads the finished film, so that has to exist already. The result has no sound, shows five
 * pictures a second and repeats without end.
 */
function makeMovingCover(name) {
  ffmpeg([
    ...['-i', `${files}${name}.mp4`, '-an', '-vf', 'fps=5,crop=324:432'],
    ...['-c:v', 'libwebp_anim', '-q:v', '65', '-compression_level', '6', '-loop', '0'],
    `${files}${name}-moving.webp`,
  ])
}

function makeVoice(renderer, { name, star, voice: [variant, pitch, speed], pinyin }) {
  const speech = join(renderer.folder, `${name}.wav`)
  execFileSync('espeak-ng', [
    ...['-v', `cmn-latn-pinyin+${variant}`, '-p', pitch, '-s', speed, '-a', '120', '-w', speech, pinyin].map(
      String,
    ),
  ])
  // Takes the edge off the machine: less of the shrill, a little room, even loudness.
  const soft =
    'silenceremove=start_periods=1:start_threshold=-45dB,highpass=f=90,lowpass=f=5200,equalizer=f=3000:t=q:w=1:g=-5,equalizer=f=220:t=q:w=1:g=3,vibrato=f=4.6:d=0.05,aecho=0.9:0.5:28|61:0.16|0.1,acompressor=threshold=-20dB:ratio=3:attack=8:release=120'
  const raw = ffmpeg(['-i', speech, '-af', soft, '-ac', '1', '-ar', rate, '-f', 'f32le', '-'].map(String))
  // Each sample is a 32-bit float, so 192000 bytes hold 48000 samples; divided by the rate, that
  // gives the seconds.
  const words = new Tape(raw.length / 4 / rate)
  words.samples.forEach((_, i, samples) => {
    samples[i] = raw.readFloatLE(i * 4)
  })
  const spoken = words.level(0.72, 2.5).samples

  const before = 1.2
  // Music alone plays for 1.2 seconds before the words and 1.6 seconds after them.
  const tape = new Tape(before + spoken.length / rate + 1.6)
  const music = lullaby(star, tape.samples.length / rate).level(0.3).samples
  for (let i = 0; i < tape.samples.length; i++) {
    // Before the words begin and after they end the index finds nothing, and 0 stands in for
    // silence. The lead-in times the rate must be a whole number, or no index would hit a sample.
    const word = spoken[i - before * rate] ?? 0
    // Fades the music over the last 1.2 seconds: with 0.6 seconds left it is at half. The words
    // are over by then, so they need no fade.
    const end = Math.min(1, (tape.samples.length - i) / (rate * 1.2))
    tape.samples[i] = word + music[i] * 0.8 * end
  }
  // Overwrites the bare speech with the mix, which is possible because the speech has already been
  // read into memory.
  writeFileSync(speech, tape.wav())
  ffmpeg(['-i', speech, '-c:a', 'libmp3lame', '-ar', '24000', '-b:a', '40k', `${files}${name}.mp3`])
}

function makeSounds(renderer) {
  // Unlike the other media, these go into the app's public folder.
  const folder = path('../../app/public/sounds/')
  mkdirSync(folder, { recursive: true })
  for (const [name, tape] of Object.entries(sounds)) {
    const wav = join(renderer.folder, `${name}.wav`)
    writeFileSync(wav, tape.wav())
    ffmpeg(['-i', wav, '-c:a', 'libmp3lame', '-b:a', '64k', `${folder}${name}.mp3`])
  }
}

const wanted = process.argv.slice(2)
const renderer = await openRenderer()
try {
  // The steps run in this order whatever the order of the arguments, because the covers are cut
  // from the films. A name that isn't here is ignored.
  const steps = {
    pictures: () => makePictures(renderer),
    films: () => inTurn(films, 2, (film) => makeFilm(renderer, film)),
    covers: () => movingCovers.forEach(makeMovingCover),
    voices: () => inTurn(voices, 1, (voice) => makeVoice(renderer, voice)),
    sounds: () => makeSounds(renderer),
  }
  for (const [name, make] of Object.entries(steps))
    if (wanted.length === 0 || wanted.includes(name)) await make()
} finally {
  // Closes the renderer even when a step has thrown.
  await renderer.close()
}
