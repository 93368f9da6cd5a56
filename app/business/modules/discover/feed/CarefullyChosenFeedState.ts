import type { ReactNode } from 'react'
import type { BindModelView, LoadState } from '#business/base/BaseModel.ts'
import { ListState } from '#business/base/ListState.ts'
import type { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import { CarefullyChosenFeedModel, mergeFeeds } from '#business/model/video/CarefullyChosenFeedModel.ts'
import { CarefullyChosenFeedModelFix } from '#business/model/video/CarefullyChosenFeedModelFix.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type Life, ScrollController } from '#platform'
import { DisplayMode, PlayMode } from '../../video/PlayMode.ts'
import { VideoControlModel } from '../../video/VideoControlModel.ts'
import { VideoDetailPage } from '../../video/VideoDetailPage.tsx'
import { ZestyPlayerWidget } from '../../video/ZestyPlayerWidget.tsx'
import type { FeedOptions } from './openCarefullyChosenFeed.ts'

export const filmHeight = 276
/** How much of the film before stands above the one that the fan chose. */
const above = 90
/** The next film takes over once so much of the one before it is gone. */
const goneAtSwitch = 30
/** In pixels a millisecond: a quicker list only passes by. */
const slow = 0.08
/** A list that stands still for so long has come to rest. */
const rest = 100

const offsetOf = (index: number) => Math.max(0, index * filmHeight - above)

/** The films, and which of them plays: as the list scrolls, the next one in view takes over. */
export class CarefullyChosenFeedState extends ListState<CarefullyFeedBean, CarefullyFeedBean[] | null> {
  playingIndex: number
  title = ''
  /** Plays in the list, or over it when the fan has turned the screen. */
  player: ReactNode = null
  readonly control: VideoControlModel
  readonly #seed: readonly CarefullyFeedBean[]
  readonly #life: Life
  #playing: Life | null = null
  #isFull = false
  #isTouched = false
  /** Only the fan's scrolling moves the play, not ours. */
  #isFans = false
  #sample: { offset: number; time: number } | null = null
  #rest: ReturnType<typeof setTimeout> | undefined

  constructor({ source, seedEntries, seedIndex }: FeedOptions, life: Life) {
    // A video that was given twice comes once, at its first place.
    const seed = mergeFeeds([], seedEntries)
    const index = mergeFeeds([], seedEntries.slice(0, seedIndex + 1)).indexOf(seedEntries[seedIndex])
    const Model = source === 8 ? CarefullyChosenFeedModelFix : CarefullyChosenFeedModel
    super(
      class extends Model {
        constructor(view: BindModelView<CarefullyFeedBean[] | null>) {
          super(view, seed)
        }
      },
      { scrollController: new ScrollController(offsetOf(index)) },
    )
    this.playingIndex = index
    this.control = new VideoControlModel([], index, PlayMode.Feed, source)
    this.#seed = seed
    this.#life = life
  }

  start(): void {
    this.control.addListener(this.#follow)
    this.scrollController.addListener(this.#onScroll)
    void this.refresh()
  }

  override dispose(): void {
    super.dispose()
    clearTimeout(this.#rest)
    this.control.removeListener(this.#follow)
    this.control.dispose()
  }

  override onDataLoaded(feed: CarefullyFeedBean[] | null): void {
    // The films that it was opened with come first again, without their real terms.
    const more = this.items.length === 0 ? feed : feed?.filter((entry) => !this.#seed.includes(entry))
    super.onDataLoaded(mergeFeeds(this.items, more ?? []))
    this.control.entities = this.items.flatMap(({ videoInfo }) => videoInfo ?? [])
    if (this.isDisposed || this.items.length === 0) return
    this.#takeTerm()
    if (this.player) return
    this.#play()
    void this.control.report(1)
  }

  override onLoadedMoreData(feed: CarefullyFeedBean[] | null): void {
    this.onDataLoaded(feed)
  }

  /** The films that it was opened with are there in any case. */
  override updateRefreshState(state: LoadState): void {
    super.updateRefreshState(state)
    if (this.success || this.items.length > 0 || this.#seed.length === 0 || this.isDisposed) return
    this.isEmpty = false
    this.onDataLoaded([...this.#seed])
    this.notifyListeners()
  }

  /** The fan wants to see this one. */
  choose(index: number): void {
    this.control.position = index
    this.control.progress = 0
    this.#moveTo(index)
    this.#play()
  }

  touch(isTouched: boolean): void {
    this.#isTouched = isTouched
    this.#isFans = true
  }

  /** The next one takes over as the list scrolls. */
  #switchTo(index: number): void {
    if (index >= this.items.length) return
    void this.control.report(3)
    this.choose(index)
    void this.control.report(1)
  }

  #moveTo(index: number): void {
    const before = this.title
    this.playingIndex = index
    this.#takeTerm()
    if (before !== '' && before !== this.title) KToast.show(`正在播放${this.title}精彩视频`)
    this.notifyListeners()
  }

  #takeTerm(): void {
    // Another fan's feed is still on its way, while the turned film goes on.
    if (this.items.length === 0) return
    const { termId, termName, videoInfo } = this.items[this.playingIndex] ?? this.items[0]
    this.control.termId = termId
    this.control.termName = termName
    this.title = termName ?? videoInfo?.name ?? ''
  }

  #play(): void {
    this.#playing?.end()
    this.#playing = this.#life.part()
    this.player = this.#open(this.#playing)
    this.notifyListeners()
  }

  #open(life: Life): ReactNode {
    const { control, playingIndex: position } = this
    const options = { mode: PlayMode.Feed, videoControlModel: control }
    if (this.#isFull) {
      const entities = [...(control.entities ?? [])]
      return VideoDetailPage.open({ ...options, entities, position, isCanScrollPage: false }, life)
    }
    const video = this.items[position]?.videoInfo
    // As its cover did, the picture fills the film.
    return video && ZestyPlayerWidget.open(video, { ...options, displayMode: DisplayMode.Covered }, life)
  }

  /** The fan has turned the screen, or gone on to another video there. */
  readonly #follow = () => {
    const { position, isFullScreen } = this.control
    if (position !== this.playingIndex) this.#moveTo(position)
    if (isFullScreen === this.#isFull) return
    this.#isFull = isFullScreen
    if (!isFullScreen) this.#showPlaying()
    this.#play()
  }

  #showPlaying(): void {
    const top = this.playingIndex * filmHeight - this.scrollController.offset
    const height = this.scrollController.current?.clientHeight ?? 0
    if (top >= 0 && top + filmHeight <= height) return
    this.#isFans = false
    this.scrollController.jumpTo(offsetOf(this.playingIndex))
  }

  readonly #onScroll = () => {
    clearTimeout(this.#rest)
    if (!this.#isFans) return
    const { offset } = this.scrollController
    const time = performance.now()
    // At its end the list stops in full motion.
    this.#rest = setTimeout(() => this.#consider(offset, 0), rest)
    const speed = this.#sample
      ? Math.abs(offset - this.#sample.offset) / (time - this.#sample.time)
      : Number.POSITIVE_INFINITY
    if (this.#consider(offset, this.#isTouched ? 0 : speed)) this.#sample = { offset, time }
  }

  /** False when the film in view plays already. */
  #consider(offset: number, speed: number): boolean {
    if (offset % filmHeight <= goneAtSwitch) return true
    const next = Math.floor(offset / filmHeight) + 1
    if (next === this.playingIndex) return false
    if (speed < slow) this.#switchTo(next)
    return true
  }
}
