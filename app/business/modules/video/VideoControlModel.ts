import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoDetailReport } from '#business/report/video/VideoDetailReport.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import {
  ChangeNotifier,
  type ConnectionKind,
  connection,
  display,
  keepAwake,
  type VideoController,
} from '#platform'
import { K } from '#resources/lang/K.ts'
import { PlayMode } from './PlayMode.ts'

const nets: Partial<Record<ConnectionKind, number>> = { wifi: 1, mobile: 2 }

/**
 * One run of watching: the videos, the current one, and its usage rows. While it lives the screen stays awake, and
 * the fan hears when the network changes.
 */
export class VideoControlModel extends ChangeNotifier {
  entities: readonly VideoItemBean[] | null
  position: number
  isFullScreen = false
  /** The played part of the current video, from 0 to 1, for the player that takes over. */
  progress = 0
  controller: VideoController | null = null
  termName: string | null
  termId: string | null
  readonly mode: PlayMode
  readonly source: number | null
  #lastCurrent: VideoItemBean | null
  #lastReport: number | null = Date.now()
  #network: ConnectionKind | null = null
  readonly #releases: (() => void)[]

  constructor(
    entities: readonly VideoItemBean[] | null,
    position: number,
    mode: PlayMode,
    source: number | null = null,
    termName: string | null = null,
    termId: string | null = null,
  ) {
    super()
    this.entities = entities
    this.position = position
    this.mode = mode
    this.source = source
    this.termName = termName
    this.termId = termId
    this.#lastCurrent = entities?.[position] ?? null
    this.#releases = [keepAwake(), connection.onChange((kind) => this.#followNetwork(kind))]
  }

  /** The video that was current before, while none is. */
  get current(): VideoItemBean | null {
    return this.entities?.[this.position] ?? this.#lastCurrent
  }

  hasNextVideo(): boolean {
    return this.entities !== null && this.position + 1 < this.entities.length
  }

  hasPreviousVideo(): boolean {
    return this.position >= 1
  }

  nextPage(): void {
    if (this.hasNextVideo()) this.#move(this.position + 1)
  }

  prePage(): void {
    if (this.hasPreviousVideo()) this.#move(this.position - 1)
  }

  changeScreenMode({ needRotateWnd = true } = {}): void {
    this.isFullScreen = !this.isFullScreen
    if (needRotateWnd) display.showSystemBars(!this.isFullScreen)
    this.notifyListeners()
  }

  /** To landscape or back, as the fan asks. */
  turnScreen(): void {
    void this.report(this.isFullScreen ? 7 : 6)
    void display.allowOrientations(this.isFullScreen ? 'portrait' : 'landscape')
    this.changeScreenMode()
  }

  /** The actions are those of `VideoDetailReport`. */
  async report(action: number): Promise<void> {
    const video = this.current
    const isFullScreen = this.isFullScreen
    const stay = action === 3 || action === 10 ? this.#takeStay() : 0
    this.#network ??= await connection.kind().catch(() => null)
    if (this.#network === null || this.mode === PlayMode.CallShow) return
    VideoDetailReport.reportEx(
      action,
      this.mode === PlayMode.Normal ? 2 : 1,
      isFullScreen ? 1 : 2,
      this.source ?? 0,
      video?.videoId ?? '',
      video?.label?.toLowerCase().includes('new') ?? false,
      String(stay),
      nets[this.#network] ?? 3,
      { termId: this.termId ?? '', termName: this.termName ?? '' },
    )
  }

  override dispose(): void {
    for (const release of this.#releases.splice(0)) release()
    this.#lastReport = null
    super.dispose()
  }

  #move(position: number): void {
    this.#lastCurrent = this.current
    this.position = position
    this.progress = 0
    this.notifyListeners()
  }

  /** Whole seconds since this was asked last. */
  #takeStay(): number {
    const now = Date.now()
    const since = this.#lastReport ?? now
    this.#lastReport = now
    return Math.floor((now - since) / 1000)
  }

  #followNetwork(kind: ConnectionKind): void {
    this.#network = kind
    if (kind === 'mobile') KToast.show(K.not_wifi_tips)
    if (kind === 'none') KToast.show(K.networkError)
  }
}
