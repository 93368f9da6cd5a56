import { type VideoController, type VideoValue, videoValue } from '#platform'

/** What a player tells those who follow it. */
export interface PlayerCallbacks {
  onPrepared?(value: VideoValue): void
  onPlayingStatus?(isPlaying: boolean): void
  onPositionChanged?(value: VideoValue): void
  onError?(message: string): void
  /** It ended, or began again. */
  onCompleted?(): void
  onBuffering?(): void
}

/** Makes six callbacks of a controller's notifications. */
export class PlayerSimpleListener {
  readonly #callbacks: PlayerCallbacks
  #last: VideoValue
  #isPrepared = false

  constructor(value: VideoValue | null, callbacks: PlayerCallbacks) {
    this.#last = value ?? videoValue()
    this.#callbacks = callbacks
  }

  /** To be added to the controller. */
  getDelegateListener(controller: VideoController): () => void {
    return () => {
      const last = this.#last
      this.#last = controller.value
      this.#tell(controller.value, last)
    }
  }

  #tell(value: VideoValue, last: VideoValue): void {
    const { duration, position, isPlaying, error } = value
    if ((!isPlaying && position === duration) || hasWrapped(value, last)) {
      this.#callbacks.onCompleted?.()
    } else if (error !== null && last.error === null) {
      this.#callbacks.onError?.(error)
    } else {
      const hasMoved = isPlaying && position !== last.position
      if (isPlaying !== last.isPlaying) this.#callbacks.onPlayingStatus?.(isPlaying)
      else if (!hasMoved) this.#rest(value)
      if (hasMoved) this.#callbacks.onPositionChanged?.(value)
    }
  }

  #rest(value: VideoValue): void {
    if (value.isBuffering) this.#callbacks.onBuffering?.()
    else if (!this.#isPrepared && value.duration !== null) {
      this.#isPrepared = true
      this.#callbacks.onPrepared?.(value)
    }
  }
}

/** A looping video has just begun again. */
function hasWrapped({ duration, position, isPlaying, isLooping }: VideoValue, last: VideoValue): boolean {
  const isNew = position < 1000 && position < last.position
  return isNew && isPlaying && isLooping && duration !== null && duration - last.position < 1000
}
