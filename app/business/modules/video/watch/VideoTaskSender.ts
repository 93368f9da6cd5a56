import type { VideoController } from '#platform'
import { DurationUtil } from '#system/utils/DurationUtil.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { PlayMode } from '../PlayMode.ts'
import { PlayerStateTask } from './PlayerStateTask.ts'

/** Tells the daily tasks, once, how many seconds of a video were really watched. */
export class VideoTaskSender {
  readonly videoId: string | null
  readonly #isEnabled: boolean
  #watched = 0
  #hasEnded = false
  readonly #task = new PlayerStateTask({
    onPositionChanged: (from, to) => this.#count(to - from),
    onError: () => this.#end(),
    onRepeat: () => this.#end(),
  })

  /** Only an ordinary player counts. */
  constructor({
    videoId = null,
    playMode = null,
  }: { videoId?: string | null; playMode?: PlayMode | null } = {}) {
    this.videoId = videoId
    this.#isEnabled = playMode === PlayMode.Normal
  }

  /** To be added to the controller; without one the same listener, to be removed. */
  getPlayerListener(controller: VideoController | null): () => void {
    this.#task.controller = controller
    return this.#task.onChange
  }

  close(): void {
    this.#end()
  }

  #count(step: number): void {
    // A second or more is a jump.
    if (this.#isEnabled && step > 0 && step < 1000) this.#watched += step
  }

  #end(): void {
    if (!this.#isEnabled || this.#hasEnded) return
    this.#hasEnded = true
    const payload = DurationUtil.toSecondRound(this.#watched)
    queueMicrotask(() => EasyEvents.notify({ name: 'highlightOnce', payload }))
  }
}
