import { GrowingPager } from '#business/base/GrowingPager.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoModel } from '#business/model/video/VideoModel.ts'
import { CallShowDetailReport } from '#business/report/callershow/CallShowDetailReport.ts'
import { changed, display, type EntryHandle, type Life } from '#platform'
import type { VideoPagerOptions } from '../options.ts'
import { PlayMode } from '../PlayMode.ts'
import { gone, ZestyPlayer } from '../player/ZestyPlayer.ts'
import { VideoControlModel } from '../VideoControlModel.ts'

/** The page has come to rest: time for what must not disturb its motion. */
const rest = 250

/** Which video is shown, and the players around it: this one, the one before, and the next one loading ahead. */
export class VideoDetailPageModel extends GrowingPager<VideoItemBean> {
  readonly control: VideoControlModel
  index: number
  canScroll = true
  readonly #options: VideoPagerOptions
  readonly #mode: PlayMode
  readonly #life: Life
  readonly #page: EntryHandle | null
  readonly #players = new Map<number, ZestyPlayer>()
  #isFirst = true
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(options: VideoPagerOptions, life: Life, page: EntryHandle | null) {
    super(options.nextPageLoader ?? null)
    const {
      entities,
      position,
      mode = PlayMode.Normal,
      source,
      termName,
      termId,
      videoControlModel,
    } = options
    this.#options = options
    this.#mode = mode
    this.#life = life
    this.#page = page
    this.control =
      videoControlModel ?? new VideoControlModel(entities, position, mode, source, termName, termId)
    this.index = this.control.position
  }

  get count(): number {
    return this.control.entities?.length ?? 0
  }

  /** Null for a page that was only just reached. */
  playerAt(index: number): ZestyPlayer | null {
    return this.#players.get(index) ?? null
  }

  start(): void {
    this.control.addListener(this.#follow)
    this.#page?.onLeave(() => {
      if (!this.control.isFullScreen) return 'leave'
      this.control.turnScreen()
      return 'stay'
    })
    this.#onPageChanged(this.index)
    this.canScroll = this.#options.isCanScrollPage ?? true
  }

  /** The pager also says so when it followed a move of ours. */
  onSelect(index: number): void {
    if (index !== this.index) this.#onPageChanged(index)
  }

  override dispose(): void {
    super.dispose()
    clearTimeout(this.#timer)
    this.control.removeListener(this.#follow)
    display.showSystemBars(true)
    void display.allowOrientations('portrait')
    const players = [...this.#players.values()]
    for (const player of players) player.leave()
    setTimeout(() => {
      for (const player of players) player.dispose()
    }, gone)
    if (this.control !== this.#options.videoControlModel) this.control.dispose()
  }

  #onPageChanged(index: number): void {
    const isFirst = this.#isFirst
    this.#isFirst = false
    const isNew = index !== this.control.position
    if (this.#mode === PlayMode.Feed && !isFirst) void this.control.report(3)
    if (isNew) {
      this.control.position = index
      this.control.progress = 0
    }
    this.#show(index)
    void this.loadMore()
    const { current } = this.control
    // What can wait doesn't hold up the new picture.
    setTimeout(() => {
      this.#tell(current, isFirst)
      if (isNew) void this.#refresh(current)
    })
  }

  #tell(video: VideoItemBean | null, isFirst: boolean): void {
    if (this.#mode !== PlayMode.CallShow) return void this.control.report(1)
    if (!isFirst) CallShowDetailReport.reportEx(2, 1)
    CallShowDetailReport.addId(video?.videoId ?? '')
  }

  /** A cover may move to another video, or turn the screen. */
  readonly #follow = () => {
    if (this.control.position !== this.index) this.#onPageChanged(this.control.position)
    this.canScroll = !this.control.isFullScreen
    // In the turned picture the fan may have come to the last video, where nothing is loaded.
    void this.loadMore()
    this.notifyListeners()
  }

  #show(index: number): void {
    const ahead = index < this.index ? index - 1 : index + 1
    if (index !== this.index) this.#players.get(this.index)?.leave()
    this.index = index
    if (!this.#players.has(index)) this.#keepNear(index)
    this.#make(index)?.enter()
    this.notifyListeners()

    clearTimeout(this.#timer)
    if (this.#options.isCanScrollPage !== false) this.#getReady(index, ahead)
  }

  /** Each step is a task of its own, so that none of them holds up the page. */
  #getReady(index: number, ahead: number): void {
    const steps = [
      () => this.#keepNear(index),
      () => this.#add(ahead),
      () => void this.#players.get(ahead)?.prepare(),
      () => this.#add(2 * index - ahead),
    ]
    const take = () => {
      steps.shift()?.()
      if (steps.length > 0) this.#timer = setTimeout(take, 16)
    }
    this.#timer = setTimeout(take, rest)
  }

  #add(index: number): void {
    if (!this.#players.has(index) && this.#make(index)) this.notifyListeners()
  }

  #make(index: number): ZestyPlayer | null {
    const made = this.#players.get(index)
    const video = this.control.entities?.[index]
    if (made || !video) return made ?? null
    const options = { ...this.#options, videoControlModel: this.control }
    const player = new ZestyPlayer(video, options, this.#life, this.#page)
    this.#players.set(index, player)
    player.start()
    return player
  }

  #keepNear(index: number): void {
    for (const [at, player] of this.#players) {
      if (Math.abs(at - index) <= 1) continue
      this.#players.delete(at)
      player.dispose()
    }
  }

  async #refresh(video: VideoItemBean | null): Promise<void> {
    if (!video?.videoId) return
    const { success, data } = await VideoModel.obtainVideoDetail(video.videoId)
    if (!success || !data) return
    video.replace(data)
    changed(video)
  }

  protected get hasNext(): boolean {
    return this.control.hasNextVideo()
  }

  protected override async loadMore(): Promise<void> {
    if (this.canScroll) await super.loadMore()
  }

  protected take(videos: readonly VideoItemBean[]): void {
    this.control.entities = videos
    this.#show(this.index)
  }
}
