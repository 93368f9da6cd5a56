import { type EntryHandle, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { blurred } from './grounds.ts'
import { LoadingDialog } from './LoadingDialog.tsx'

/** By then, in milliseconds, every server has answered or failed: a phone that is still silent must not hold the fan. */
export const longestHold = 60_000

interface Options {
  text?: string
  /** With it the fan may leave at once: a system back or a tap beside the dialog closes it and calls this. */
  onCancel?: () => void
  /** Milliseconds before it comes, so that nothing flashes where all is mostly there. */
  after?: number
  /** Milliseconds that it stays when the work is done, so that it can be read. */
  lingers?: number
}

/**
 * Blocks the page while something is done, but not for ever: what must not be done twice needs a guard of its own. One
 * object for one action.
 */
export class LoadingWidget {
  readonly #options: Options
  #dialog: EntryHandle | null = null
  #timer: ReturnType<typeof setTimeout> | undefined
  /** When it first came. Who has sent it away and sees it again is not held anew. */
  #since: number | null = null

  constructor(options: Options = {}) {
    this.#options = options
  }

  get isShowing(): boolean {
    return this.#dialog?.isOpen ?? false
  }

  /** Stands there until the work has ended, however it ends. */
  async during<T>(work: Promise<T>): Promise<T> {
    this.show()
    try {
      return await work
    } finally {
      if (this.#options.lingers) await FutureUtil.wait(this.#options.lingers)
      this.close()
    }
  }

  show(): void {
    clearTimeout(this.#timer)
    const { after } = this.#options
    if (after === undefined) {
      this.#open()
      return
    }
    const asker = rootNavigator.top
    this.#timer = setTimeout(() => {
      const { top } = rootNavigator
      const isGone = asker?.kind === 'page' && !asker.isOpen
      // What has asked the fan something meanwhile, such as the login, must stay within reach.
      if (top === asker || (top?.kind === 'page' && !isGone)) this.#open()
    }, after)
  }

  /** For a tap while the work goes on: who has sent the dialog away sees it again. */
  showAgain(): void {
    if (this.#since !== null) this.#open()
  }

  #open(): void {
    if (this.isShowing) return
    const { text = K.processing, onCancel } = this.#options
    LogUtil.log({ tag: 'LoadingWidget', msg: 'show(), 对话框' })
    this.#since ??= Date.now()
    const since = this.#since
    this.#dialog = rootNavigator.dialog(() => <LoadingDialog text={text} />, {
      barrierColor: blurred.barrierColor,
      onLeave: () => {
        if (!onCancel && Date.now() - since < longestHold) return 'stay'
        this.#dialog = null
        if (onCancel) SafeNotify.notify0(onCancel)
        return 'leave'
      },
    })
  }

  /** Does nothing once the dialog is gone, so it may stand at the end of every path. */
  close(): void {
    clearTimeout(this.#timer)
    this.#dialog?.close()
    this.#dialog = null
    this.#since = null
  }
}
