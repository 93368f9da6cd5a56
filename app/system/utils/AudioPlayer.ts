import { ChangeNotifier, type Life, lifecycle, Sound } from '#platform'
import { LogUtil } from './LogUtil.ts'
import { MediaInfo, PlayingAudioModel, PlayStatus } from './PlayingAudioModel.ts'

interface PlayOptions {
  mediaId?: string | null
  /** Runs when the track can't be heard, or breaks off. */
  onError?: () => void
}

/** So long a track may take to come, in milliseconds. After that its connection counts as dead. */
const longestLoad = 10_000

/** The app's one player of star voices: one track at a time, and none while the app is in the background. */
export class AudioPlayer extends ChangeNotifier {
  #model: PlayingAudioModel | null
  #sound: Sound | null = null
  #releasing: Promise<void> | null = null
  #begunAt = 0
  /** The latest call of `play` or `pause`; an earlier `play` that still waits gives way to it. */
  #request = 0
  readonly #stopObserving: () => void

  constructor(model: PlayingAudioModel = PlayingAudioModel.none()) {
    super()
    this.#model = model
    this.#stopObserving = lifecycle.onChange((state) => {
      if (state === 'background') void this.pause()
    })
  }

  /** Null once the player is disposed. */
  get model(): PlayingAudioModel | null {
    return this.#model
  }

  get isPlaying(): boolean {
    return this.#model?.playStatus === PlayStatus.playing
  }

  /** The track is on its way, and nothing is heard of it yet. */
  get isLoading(): boolean {
    const isAwaited = this.#sound !== null && this.#model?.playStatus === PlayStatus.Idle
    return isAwaited && Date.now() - this.#begunAt < longestLoad
  }

  /** Starts from the beginning, also what plays already. Completes before the sound is heard. */
  async play(uri: string | null, { mediaId = null, onError }: PlayOptions = {}): Promise<void> {
    if (uri === null || uri === '') {
      LogUtil.log({ tag: 'AudioPlayer', msg: 'Play but uri is null or empty.' })
      return
    }
    const request = ++this.#request
    await this.#release()
    if (request !== this.#request) return

    this.#model = new PlayingAudioModel({
      mediaInfo: new MediaInfo({ id: mediaId, uri }),
      playStatus: PlayStatus.Idle,
    })
    this.#begunAt = Date.now()
    this.#sound = new Sound({
      onState: (state) => this.#turn(state === 'playing' ? PlayStatus.playing : PlayStatus.completed),
      onError: () => {
        this.#turn(PlayStatus.error)
        onError?.()
      },
    })
    void this.#sound.play(uri)
  }

  /** Ends the track; it can only be played anew. */
  async pause(): Promise<void> {
    this.#request++
    await this.#release()
  }

  /** What is heard on a page ends when the page is covered or left. */
  endWith(life: Life): void {
    const end = () => void this.pause()
    life.onCover(end)
    life.onEnd(end)
  }

  override dispose(): void {
    this.#request++
    this.#stopObserving()
    this.#sound?.release()
    this.#sound = null
    this.#model = null
    super.dispose()
  }

  #turn(playStatus: PlayStatus): void {
    this.#model = this.#model?.copy({ playStatus }) ?? null
    this.notifyListeners()
  }

  #release(): Promise<void> {
    this.#releasing ??= this.#releaseSound().finally(() => {
      this.#releasing = null
    })
    return this.#releasing
  }

  /** A sound that fails to end is given up all the same, or nothing would ever play again. */
  async #releaseSound(): Promise<void> {
    const sound = this.#sound
    if (!sound) return
    try {
      await sound.pause()
    } finally {
      this.#sound = null
      sound.release()
    }
  }
}
