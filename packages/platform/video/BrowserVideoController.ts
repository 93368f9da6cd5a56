import workerPath from 'hls.js/dist/hls.worker.js?url'
import type Hls from 'hls.js/light'
import { createElement, type ReactNode } from 'react'
import { localFiles } from '../files/localFiles.ts'
import { hasHost, hostPort } from '../host/HostPort.ts'
import { ChangeNotifier } from '../state/ChangeNotifier.ts'
import { type VideoController, type VideoSource, type VideoValue, videoValue } from './contract.ts'
import { isMediaList, playableList } from './mediaList.ts'
import { VideoSurface } from './VideoSurface.tsx'

/** How often a playing video tells where it is. */
const tick = 250

/** A video over the browser's own player, and over hls.js where it can't read a media list itself. */
export class BrowserVideoController extends ChangeNotifier implements VideoController {
  readonly #source: VideoSource
  readonly #video = document.createElement('video')
  readonly #ends = new AbortController()
  readonly #releases: (() => void)[] = []
  #initializing: Promise<void> | null = null
  #isReady = false
  #isBuffering = false
  #error: string | null = null
  #value = videoValue()
  /** What the caller wants to hear; the start is silent for a moment, because it is quicker so. */
  #isSilent = false
  #hasStarted = false

  constructor(source: VideoSource) {
    super()
    this.#source = source
    const video = this.#video
    video.preload = 'auto'
    video.playsInline = true
    video.disablePictureInPicture = true
    video.disableRemotePlayback = true

    this.#on('waiting', () => this.#buffer(!video.seeking))
    for (const event of ['playing', 'canplay', 'seeked']) this.#on(event, () => this.#buffer(false))
    for (const event of ['seeked', 'durationchange', 'resize']) this.#on(event, () => this.#tell())
    // The phone may pause a video by itself.
    for (const event of ['play', 'pause']) {
      this.#on(event, () => this.#value.isPlaying === video.paused && !video.ended && this.#tell())
    }
    this.#on('ended', () => this.#tell())
    this.#on('error', () => this.#fail(video.error?.message || `Error ${video.error?.code}`))
    const ticking = setInterval(() => video.paused || this.#tell(), tick)
    this.#releases.push(() => clearInterval(ticking))
  }

  get value(): VideoValue {
    return this.#value
  }

  initialize(): Promise<void> {
    this.#initializing ??= this.#load().catch((error: unknown) => this.#fail(String(error)))
    return this.#initializing
  }

  async play(): Promise<void> {
    if (this.isDisposed || this.#error !== null) return
    const video = this.#video
    if (!this.#hasStarted) {
      this.#hasStarted = true
      video.muted = true
      const sound = () => {
        video.muted = this.#isSilent
      }
      video.requestVideoFrameCallback(sound)
      // A video that nobody looks at draws no frame.
      video.addEventListener('timeupdate', sound, { once: true })
    }
    const playing = video.play()
    // Also before a refusal: who follows it hears only of changes.
    this.#tell(true)
    // Refused, or paused meanwhile.
    await playing.catch(() => this.#tell())
  }

  async pause(): Promise<void> {
    if (this.isDisposed || this.#video.paused) return
    this.#video.pause()
    this.#tell()
  }

  async seekTo(position: number): Promise<void> {
    if (this.isDisposed) return
    const seeked = new Promise((done) => this.#on('seeked', done, true))
    this.#video.currentTime = position / 1000
    await Promise.race([seeked, this.#ended()])
  }

  setLooping(looping: boolean): void {
    this.#video.loop = looping
  }

  setVolume(volume: number): void {
    this.#isSilent = volume === 0
    this.#video.volume = volume
    this.#video.muted = this.#isSilent
  }

  surface(): ReactNode {
    return createElement(VideoSurface, { video: this.#video })
  }

  override dispose(): void {
    if (this.isDisposed) return
    super.dispose()
    this.#ends.abort()
    this.#video.pause()
    for (const release of this.#releases.splice(0)) release()
    this.#video.removeAttribute('src')
    this.#video.load()
    this.#video.remove()
  }

  async #load(): Promise<void> {
    const video = this.#video
    const hasPicture = new Promise<void>((done) => {
      this.#on('loadeddata', () => done())
      // Some phones load no picture before the video plays.
      this.#on('suspend', () => video.readyState >= video.HAVE_METADATA && done())
    })
    await this.#open()
    await Promise.race([hasPicture, this.#ended()])
    // Media lists often begin a little after zero, and jumping there costs time when the video shall play.
    const { buffered } = video
    if (buffered.length > 0 && buffered.start(0) > video.currentTime) {
      await this.seekTo(buffered.start(0) * 1000)
    }
    if (this.isDisposed || this.#error !== null) return
    this.#isReady = true
    this.#isBuffering = false
    this.#tell()
  }

  async #open(): Promise<void> {
    const address = await this.#address()
    if (this.isDisposed) return
    // Phones on which hls.js has nothing to work with read media lists themselves.
    const canUseHls = 'MediaSource' in window || 'ManagedMediaSource' in window
    if (!isMediaList(this.#source) || !canUseHls) {
      this.#video.src = address
      return
    }
    const isHostAsked = this.#source.kind === 'network' && hasHost() && hostPort().fetch !== undefined
    const [{ default: Hls }, overHost] = await Promise.all([
      import('hls.js/light'),
      isHostAsked ? import('./HostLoader.ts') : null,
    ])
    if (this.isDisposed) return
    const loading = overHost && { loader: overHost.HostLoader }
    // Unpacking the segments of the next video must not hold up the page.
    const hls = new Hls({ workerPath, maxBufferLength: 10, backBufferLength: 10, ...loading })
    this.#releases.push(() => hls.destroy())
    this.#mend(hls, Hls)
    hls.loadSource(address)
    hls.attachMedia(this.#video)
  }

  async #address(): Promise<string> {
    if (this.#source.kind === 'network') return this.#source.url
    const { path } = this.#source
    const urls = isMediaList(this.#source) ? await playableList(path) : [await localFiles.url(path)]
    const forget = () => {
      for (const url of urls) URL.revokeObjectURL(url)
    }
    if (this.isDisposed) forget()
    else this.#releases.push(forget)
    return urls[0]!
  }

  #mend(hls: Hls, { Events, ErrorTypes }: typeof Hls): void {
    let isMended = false
    hls.on(Events.ERROR, (_event, { fatal, type, details }) => {
      if (!fatal) return
      if (type !== ErrorTypes.MEDIA_ERROR || isMended) return this.#fail(details)
      isMended = true
      hls.recoverMediaError()
    })
  }

  #on(event: string, react: (event: Event) => void, once = false): void {
    this.#video.addEventListener(event, react, { once, signal: this.#ends.signal })
  }

  /** Whoever waits for a video that failed or was disposed must not wait for ever. */
  #ended(): Promise<void> {
    const { signal } = this.#ends
    return new Promise((done) => {
      if (signal.aborted) done()
      else signal.addEventListener('abort', () => done(), { once: true })
    })
  }

  #buffer(isBuffering: boolean): void {
    if (isBuffering === this.#isBuffering) return
    this.#isBuffering = isBuffering
    this.#tell()
  }

  #fail(message: string): void {
    if (this.isDisposed || this.#error !== null) return
    this.#error = message
    this.#ends.abort()
    this.#video.pause()
    this.#publish()
  }

  /** Before it is initialised, and after an error, a video has nothing to tell. */
  #tell(isAsked = false): void {
    if (this.#isReady && this.#error === null) this.#publish(isAsked)
  }

  #publish(isAsked = false): void {
    const { duration, currentTime, ended, paused, loop, videoWidth: width, videoHeight: height } = this.#video
    const whole = Number.isFinite(duration) ? Math.round(duration * 1000) : null
    this.#value = videoValue({
      duration: this.#isReady ? whole : null,
      position: ended && whole !== null ? whole : Math.round(currentTime * 1000),
      isPlaying: isAsked || (!paused && !ended),
      isLooping: loop,
      isBuffering: this.#isBuffering,
      error: this.#error,
      size: width > 0 && height > 0 ? { width, height } : null,
    })
    this.notifyListeners()
  }
}
