import type { ChatTopic } from '#business/bean/chat/ChatTopic.ts'
import type { ChatTopicPackage } from '#business/bean/chat/ChatTopicPackage.ts'
import { ChangeNotifier } from '#platform'
import { DurationUtil } from '#system/utils/DurationUtil.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'

/** A way through one conversation, from a tap on "reply" to the next end, or until the fan has had enough. */
export interface PlaybackStep {
  readonly topic: ChatTopic
  readonly script: ChatTopicPackage
  /** The newest line that shows. */
  at: number
  /**
   * playing: lines come · asking: the fan chooses an answer · resting: it is over, and what stands below it stays
   * hidden a moment longer · closing: the conversation's own end shows, the later ones don't yet
   */
  stage: 'playing' | 'asking' | 'resting' | 'closing'
}

/** How far the fan is. A line counts once it is reached, also while the star still types it. */
interface Progress {
  of: (topic: ChatTopic) => readonly number[]
  reach: (topic: ChatTopic, ids: readonly number[], isEnd: boolean) => void
}

/** Plays one star's conversations, one step at a time. It goes on when its page is closed. */
export class ChatPlayback extends ChangeNotifier {
  step: PlaybackStep | null = null
  /** What the star is doing, as "typing…", while the next line waits. */
  notice: string | null = null
  /** What was played must be seen: the conversation doesn't move under a finger. */
  busy = false
  readonly #progress: Progress
  readonly #wait: (ms: number) => Promise<void>

  constructor(progress: Progress, wait = FutureUtil.wait) {
    super()
    this.#progress = progress
    this.#wait = wait
  }

  /** The lines to choose from. */
  get answers(): number[] {
    const { step } = this
    return step?.stage === 'asking' ? step.script.nextOf(this.#progress.of(step.topic)) : []
  }

  /** Goes on after the last line, unless a step is under way. */
  async reply(topic: ChatTopic, script: ChatTopicPackage): Promise<void> {
    const at = this.#progress.of(topic).at(-1)
    if (this.step || at === undefined) return
    this.step = { topic, script, at, stage: 'playing' }
    await this.#playOn(this.step)
  }

  async answer(id: number): Promise<void> {
    const { step } = this
    if (!step || !this.answers.includes(id)) return
    this.busy = true
    step.stage = 'playing'
    this.#reach(step, id)
    this.#show(step, id)
    await this.#wait(100)
    await this.#playOn(step)
  }

  async cancelAnswer(): Promise<void> {
    if (this.step?.stage !== 'asking') return
    this.busy = true
    await this.#rest(this.step)
  }

  /** A question that came while nobody looked waits with its reply control. */
  forgetQuestion(): void {
    if (this.step?.stage !== 'asking') return
    this.step = null
    this.notifyListeners()
  }

  override dispose(): void {
    this.step = null
    super.dispose()
  }

  async #playOn(step: PlaybackStep): Promise<void> {
    while (!this.isDisposed) {
      const record = this.#progress.of(step.topic)
      const [next] = step.script.nextOf(record)
      if (next === undefined) return this.#rest(step)
      if (step.script.curMessage(record.at(-1) ?? null)?.isQuestion) return this.#ask(step)
      const line = step.script.curMessage(next)
      this.#reach(step, next)
      if (line?.waitSecond && !line.isProtagonist) {
        this.notice = line.previousMessage
        this.notifyListeners()
        await this.#wait(DurationUtil.second(line.waitSecond))
        this.notice = null
      }
      this.#show(step, next)
    }
  }

  #ask(step: PlaybackStep): void {
    step.stage = 'asking'
    this.busy = false
    this.notifyListeners()
  }

  async #rest(step: PlaybackStep): Promise<void> {
    step.stage = 'resting'
    this.notifyListeners()
    await this.#wait(600)
    step.stage = 'closing'
    this.notifyListeners()
    await this.#wait(600)
    this.step = null
    this.busy = false
    this.notifyListeners()
  }

  #reach({ topic, script }: PlaybackStep, id: number): void {
    this.#progress.reach(topic, [...this.#progress.of(topic), id], script.curMessage(id)?.isEnd ?? false)
  }

  #show(step: PlaybackStep, id: number): void {
    step.at = id
    this.notifyListeners()
  }
}
