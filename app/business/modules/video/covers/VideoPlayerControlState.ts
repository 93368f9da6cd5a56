import { CarefullyChosenModel } from '#business/model/video/CarefullyChosenModel.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { PlatformManager } from '#common/share/PlatformManager.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { ChangeNotifier, changed, type VideoController, type VideoValue } from '#platform'
import type { CoveredPlayer } from '../options.ts'
import { PlayMode } from '../PlayMode.ts'
import { PlayerSimpleListener } from '../watch/PlayerSimpleListener.ts'

/** What every cover knows of its video and does with it; a mode's own cover changes some of it. */
export class VideoPlayerControlState extends ChangeNotifier {
  isPlaying = false
  positionMs = 0
  durationMs = 0
  /** From 0 to 1; leads the video while the knob is dragged. */
  progress: number
  /** The last step went forward; a video that begins again, or is moved back, doesn't. */
  runsOn = false
  coverVisible = false
  readonly player: CoveredPlayer
  #controller: VideoController | null = null
  #unhook = () => {}

  constructor(player: CoveredPlayer) {
    super()
    this.player = player
    this.progress = player.controlModel.progress
  }

  /** The player's controller, while the fan watches. */
  get controller(): VideoController | null {
    return this.#controller
  }

  get isCollected(): boolean {
    return this.player.itemBean.thumbIs?.includes('1') ?? false
  }

  start(): void {
    this.player.addListener(this.#follow)
    this.#follow()
  }

  override dispose(): void {
    this.player.removeListener(this.#follow)
    this.#unhook()
    super.dispose()
  }

  playOrStop(): void {
    if (this.#controller?.value.error) this.player.tryAgain()
    else if (this.isPlaying) void this.#controller?.pause()
    else void this.#controller?.play()
    this.report(2)
  }

  onClickDisplayArea(): void {
    this.playOrStop()
  }

  onClickBack(): void {
    this.report(10)
    this.player.page?.close()
  }

  async onClickCollect(): Promise<void> {
    const { itemBean } = this.player
    const like = !this.isCollected
    const answer = CarefullyChosenModel.giveThumb(itemBean.videoId ?? '', like)
    this.report(like ? 11 : 13)
    const result = await answer
    const { success, data } = result
    if (!success || !data) return tellFailure(result)
    this.report(like ? 12 : 14)
    for (const each of itemBean.everywhere) {
      each.thumbIs = like ? '1' : '0'
      each.thumbNum = data.num
      changed(each)
    }
  }

  async onClickShare(): Promise<void> {
    const { itemBean } = this.player
    this.report(8)
    const waiting = new LoadingWidget({ text: '正在处理...' })
    const shared = await waiting.during(this.#share().catch(() => false))
    if (!shared) return
    const { success, data } = await CarefullyChosenModel.forward(itemBean.videoId ?? '')
    if (!success || !data) return
    for (const each of itemBean.everywhere) {
      each.forwardNum = data.num
      changed(each)
    }
    this.report(9)
  }

  onDragStart(): void {
    void this.#controller?.pause()
  }

  onDragUpdate(progress: number): void {
    this.progress = Math.min(Math.max(progress, 0), 1)
    this.notifyListeners()
  }

  onDragEnd(): void {
    void this.#controller?.seekTo(Math.floor(this.durationMs * this.progress))
    void this.#controller?.play()
    this.report(5)
  }

  protected report(action: number): void {
    void this.player.controlModel.report(action)
  }

  /** The fan comes to this video; also when it is for the second time. */
  protected onEnter(): void {}

  protected onPlaying(isPlaying: boolean): void {
    this.isPlaying = isPlaying
    this.notifyListeners()
  }

  protected onPositionChanged(value: VideoValue): void {
    this.#take(value)
    if (this.player.mode === PlayMode.Feed) this.player.controlModel.progress = this.progress
    this.notifyListeners()
  }

  readonly #follow = () => {
    const { controller } = this.player
    if (controller === this.#controller) return
    this.#unhook()
    this.#unhook = () => {}
    this.#controller = controller
    if (!controller) return

    this.isPlaying = controller.value.isPlaying
    this.#take(controller.value)
    // Until the video knows how long it is, it stands where the one before it was.
    if (controller.value.duration === null) this.progress = this.player.controlModel.progress
    const listener = new PlayerSimpleListener(controller.value, {
      onPrepared: (value) => this.#take(value),
      onPlayingStatus: (isPlaying) => this.onPlaying(isPlaying),
      onPositionChanged: (value) => this.onPositionChanged(value),
      onError: () => this.onPlaying(false),
      onCompleted: () => this.report(15),
    }).getDelegateListener(controller)
    this.#unhook = controller.addListener(listener)
    this.onEnter()
    // It may have failed before its cover was there.
    if (controller.value.error !== null) this.onPlaying(false)
    this.notifyListeners()
  }

  #take({ position, duration }: VideoValue): void {
    this.runsOn = position > this.positionMs
    this.positionMs = position
    this.durationMs = duration ?? 0
    this.progress = duration ? position / duration : 0
  }

  async #share(): Promise<boolean> {
    const { mp4Path, name } = this.player.itemBean
    if (!mp4Path) return false
    return (await PlatformManager.get()?.sysShareVideo(mp4Path, name)) === true
  }
}
