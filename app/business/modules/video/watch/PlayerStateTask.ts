import { type VideoController, type VideoValue, videoValue } from '#platform'
import { SafeNotify } from '#system/utils/SafeNotify.ts'

export type PlayerState = 'none' | 'playing' | 'pause' | 'completed' | 'error'

const silent = {
  onPrepared() {},
  onPlayOrPause(_isPlaying: boolean) {},
  onPositionChanged(_from: number, _to: number) {},
  onError(_message: string) {},
  onCompleted() {},
  /** A looping video began again, or was moved back while it played. */
  onRepeat() {},
}

/** Follows a controller from state to state. */
export class PlayerStateTask {
  controller: VideoController | null = null
  #state: PlayerState = 'none'
  #last: VideoValue = videoValue()
  readonly #callbacks: typeof silent

  constructor(callbacks: Partial<typeof silent> = {}) {
    this.#callbacks = { ...silent, ...callbacks }
  }

  get state(): PlayerState {
    return this.#state
  }

  /** To be added to the controller. */
  readonly onChange = () => {
    if (!this.controller) return
    const { value } = this.controller
    this.#state = this.#next(value, this.#last)
    this.#last = value
  }

  #next(value: VideoValue, last: VideoValue): PlayerState {
    const { duration, position, isPlaying, isLooping, error } = value
    const state = this.#state
    if (state === 'none') {
      if (duration === null) return state
      SafeNotify.notify0(this.#callbacks.onPrepared)
      return this.#play(true)
    }
    if (state === 'playing') {
      if (error !== null) return this.#fail(error)
      if (!isPlaying) return this.#play(false)
      if (isLooping && position < last.position) SafeNotify.notify0(this.#callbacks.onRepeat)
      if (position !== last.position) {
        SafeNotify.notify2(this.#callbacks.onPositionChanged, last.position, position)
      }
      return state
    }
    if (state === 'error') return state
    if (isPlaying) return this.#play(true)
    if (state === 'completed') return state
    if (error !== null) return this.#fail(error)
    if (isLooping || position !== duration) return state
    SafeNotify.notify0(this.#callbacks.onCompleted)
    return 'completed'
  }

  #play(isPlaying: boolean): PlayerState {
    SafeNotify.notify1(this.#callbacks.onPlayOrPause, isPlaying)
    return isPlaying ? 'playing' : 'pause'
  }

  #fail(error: string): PlayerState {
    SafeNotify.notify1(this.#callbacks.onError, error)
    return 'error'
  }
}
