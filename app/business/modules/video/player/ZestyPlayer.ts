import type { ReactNode } from 'react'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoCacheManager } from '#common/ui/video/cache/VideoCacheManager.ts'
import {
  ChangeNotifier,
  connection,
  type EntryHandle,
  type Life,
  lifecycle,
  serviceLocator,
  type VideoController,
  type VideoSource,
  type VideoValue,
  videos,
} from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { covers } from '../covers/covers.ts'
import type { CoveredPlayer, PlayerOptions } from '../options.ts'
import { DisplayMode, PlayMode } from '../PlayMode.ts'
import type { VideoControlModel } from '../VideoControlModel.ts'
import { PlayerSimpleListener } from '../watch/PlayerSimpleListener.ts'
import { VideoTaskSender } from '../watch/VideoTaskSender.ts'
import { copyWhileWatched } from './copyWhileWatched.ts'

/** After so long a video that was left has glided out of sight. */
export const gone = 400

/**
 * The player of one video. It may load ahead of its time; only from `enter` to `leave` does the fan watch it, and only
 * then does it play, count and tell.
 */
export class ZestyPlayer extends ChangeNotifier implements CoveredPlayer {
  readonly itemBean: VideoItemBean
  readonly mode: PlayMode
  readonly displayMode: DisplayMode
  readonly loadingWidget: ReactNode
  readonly controlModel: VideoControlModel
  readonly page: EntryHandle | null
  controller: VideoController | null = null
  cover: ReactNode = null
  readonly #options: PlayerOptions
  readonly #life: Life
  #address: string | null = null
  #video: VideoController | null = null
  #hasPicture = false
  #isLoading = false
  #isOn = false
  /** Plays on when the fan is back. */
  #isInterrupted = false
  #leave: (() => void)[] = []
  #mustRewind = false
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(
    itemBean: VideoItemBean,
    options: PlayerOptions & { videoControlModel: VideoControlModel },
    life: Life,
    page: EntryHandle | null = null,
  ) {
    super()
    this.itemBean = itemBean
    this.mode = options.mode ?? PlayMode.Normal
    this.displayMode = options.displayMode ?? DisplayMode.WrapContent
    this.loadingWidget = options.loadingWidget
    this.controlModel = options.videoControlModel
    this.page = page
    this.#options = options
    this.#life = life.part()
  }

  /** Its picture; null before there is one. */
  get surface(): ReactNode {
    return this.#hasPicture ? (this.#video?.surface() ?? null) : null
  }

  start(): void {
    void this.#openCover()
  }

  /** Loads the video up to its first picture. */
  async prepare(): Promise<void> {
    if (this.#isLoading || this.#video) return
    this.#isLoading = true
    const video = await this.#open()
    this.#isLoading = false
    if (this.isDisposed) return video?.dispose()
    if (!video) return
    this.#video = video
    if (this.#isOn) this.#watch(video)
    if (this.mode === PlayMode.Feed) await FutureUtil.wait(300)
    if (video.isDisposed) return
    await video.initialize()
    if (video.isDisposed || video.value.error !== null) return
    this.#hasPicture = true
    this.notifyListeners()
  }

  /** The fan looks at this video now. */
  enter(): void {
    if (this.#isOn || this.isDisposed) return
    this.#isOn = true
    clearTimeout(this.#timer)
    // Else an alarm's preview would speak into the video.
    void serviceLocator.get(AudioPlayer).pause()
    // The network may be back.
    if (this.#video?.value.error) this.#release()
    if (!this.#video) return void this.prepare()
    this.#rewind()
    this.#watch(this.#video)
  }

  /** Loads a video that failed anew; it goes on where it broke off. */
  tryAgain(): void {
    const { error, duration, position } = this.controller?.value ?? {}
    if (!error) return
    if (duration) this.controlModel.progress = position! / duration
    this.leave()
    this.enter()
  }

  leave(): void {
    if (!this.#isOn) return
    this.#isOn = false
    this.#isInterrupted = false
    clearTimeout(this.#timer)
    for (const leave of this.#leave.splice(0)) leave()
    if (this.controlModel.controller === this.controller) this.controlModel.controller = null
    const left = this.controller
    this.controller = null
    this.notifyListeners()
    void left?.pause()
    this.#mustRewind = left !== null
    this.#timer = setTimeout(() => this.#rewind(), gone)
  }

  override dispose(): void {
    this.leave()
    clearTimeout(this.#timer)
    super.dispose()
    this.#life.end()
    this.#release()
  }

  /** The next visit begins at the beginning, with its picture there already. */
  #rewind(): void {
    if (this.#mustRewind) void this.#video?.seekTo(0)
    this.#mustRewind = false
  }

  #release(): void {
    this.#video?.dispose()
    this.#video = null
    this.#hasPicture = false
  }

  async #openCover(): Promise<void> {
    const load = this.#options.cover ?? covers[this.mode]
    if (!load) return
    try {
      const { open } = await load()
      if (this.isDisposed) return
      this.cover = open(this, this.#life)
      this.notifyListeners()
    } catch (error) {
      LogUtil.error({ tag: 'ZestyPlayer', msg: `no cover: ${error}` })
    }
  }

  async #open(): Promise<VideoController | null> {
    const given = this.#options.sourceOf?.(this.itemBean)
    if (given) return this.#make(given)
    const url = this.itemBean.m3u8Path || this.itemBean.mp4Path
    if (!url || !/^https?:/i.test(url)) return null
    this.#address = url
    const path = this.#options.isNeedCache ? await VideoCacheManager.instance.getCacheFile(url) : url
    if (path === url) return this.#make({ kind: 'network', url })
    const copy = this.#make({ kind: 'file', path })
    await copy.initialize()
    if (copy.value.error === null) return copy
    // A copy that can't be played must not stand before the video itself.
    copy.dispose()
    return this.#make({ kind: 'network', url })
  }

  #make(source: VideoSource): VideoController {
    const video = videos.open(source)
    video.setLooping(true)
    if (this.#options.isNeedSilence) video.setVolume(0)
    // Phones let go on what they paused for a call, and their headphones' button starts what played last.
    video.addListener(() => {
      if (video.value.isPlaying && !this.#isOn) void video.pause()
      else if (this.#isHidden) this.#interrupt()
    })
    return video
  }

  /** The cover follows first, then the player itself, then the watched time. */
  #watch(video: VideoController): void {
    const counter = new VideoTaskSender({ videoId: this.itemBean.videoId, playMode: this.mode })
    const counting = counter.getPlayerListener(video)
    const following = new PlayerSimpleListener(null, {
      ...this.#options.videoListener,
      onPrepared: (value) => this.#onPrepared(video, value),
    }).getDelegateListener(video)

    this.controller = video
    this.controlModel.controller = video
    EasyEvents.notify({ name: 'action_update_cover', payload: video })
    this.notifyListeners()
    this.#leave.push(
      // The daily tasks hear of it when the next video has its turn.
      () => void setTimeout(() => counter.close()),
      video.addListener(following),
      video.addListener(counting),
      this.#life.onCover(() => this.#interrupt()),
      this.#life.onUncover(() => this.#resume()),
      lifecycle.onChange((state) => (state === 'background' ? this.#interrupt() : this.#resume())),
      connection.onChange((kind) => kind !== 'none' && this.tryAgain()),
    )
    // One that loaded ahead has said so before anybody listened.
    if (video.value.duration !== null) video.notifyListeners()
  }

  #onPrepared(video: VideoController, value: VideoValue): void {
    const { progress } = this.controlModel
    if (progress !== 0) void video.seekTo(Math.floor(value.duration! * progress))
    if (this.mode === PlayMode.Feed) this.#timer = setTimeout(() => this.#play(), 200)
    else this.#play()
    if (this.#options.isNeedCache) this.#leave.push(copyWhileWatched(this.#address, this.#life))
    this.#options.videoListener?.onPrepared?.(value)
  }

  /** Nobody looks: another page lies on top, or another app. */
  get #isHidden(): boolean {
    return this.#life.covered || lifecycle.state() === 'background'
  }

  #play(): void {
    if (this.#isHidden) this.#isInterrupted = true
    else void this.controller?.play()
  }

  #interrupt(): void {
    if (!this.controller?.value.isPlaying) return
    this.#isInterrupted = true
    void this.controller.pause()
  }

  #resume(): void {
    if (!this.#isInterrupted || this.#isHidden) return
    this.#isInterrupted = false
    void this.controller?.play()
  }
}
