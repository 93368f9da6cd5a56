import { VideoPlayerControlState } from './VideoPlayerControlState.ts'

/** How long the cover of a turned screen stays when the video plays. */
const shownFor = 5000

/** A cover that turns the screen. Turned, it hides itself while the video plays, and a tap brings it back. */
export class FullScreenCoverState extends VideoPlayerControlState {
  #wasFullScreen = false
  #timer: ReturnType<typeof setTimeout> | null = null

  isFullScreen(): boolean {
    return this.player.controlModel.isFullScreen
  }

  override start(): void {
    this.#wasFullScreen = this.isFullScreen()
    this.player.controlModel.addListener(this.#followScreen)
    super.start()
  }

  override dispose(): void {
    this.player.controlModel.removeListener(this.#followScreen)
    this.#cancelHiding()
    super.dispose()
  }

  override onClickDisplayArea(): void {
    if (!this.isFullScreen()) super.onClickDisplayArea()
    else if (!this.coverVisible) this.#showShortTime()
    else if (this.isPlaying) this.#show(false)
  }

  override onClickBack(): void {
    if (this.isFullScreen()) this.onClickChangeScreenButton()
    else super.onClickBack()
  }

  onClickChangeScreenButton(): void {
    this.player.controlModel.turnScreen()
  }

  protected override onEnter(): void {
    this.#cancelHiding()
    this.coverVisible = this.isFullScreen()
    // A video that plays already doesn't say that it begins.
    if (this.coverVisible) this.#showShortTime()
  }

  protected override onPlaying(isPlaying: boolean): void {
    super.onPlaying(isPlaying)
    if (this.isFullScreen() && isPlaying) this.#showShortTime()
    else this.#show(!isPlaying)
  }

  readonly #followScreen = () => {
    if (this.isFullScreen() === this.#wasFullScreen) return
    this.#wasFullScreen = this.isFullScreen()
    if (this.isFullScreen()) this.#showShortTime()
    else this.#show(!this.isPlaying)
    this.notifyListeners()
  }

  /** Asking again doesn't make it longer. */
  #showShortTime(): void {
    if (!this.isPlaying || this.#timer !== null) return
    this.#show(true)
    this.#timer = setTimeout(() => this.#show(false), shownFor)
  }

  #show(visible: boolean): void {
    this.#cancelHiding()
    this.coverVisible = visible
    this.notifyListeners()
  }

  #cancelHiding(): void {
    if (this.#timer !== null) clearTimeout(this.#timer)
    this.#timer = null
  }
}
