import { type EasyEvent, EasyEvents } from '#system/utils/EasyEvents.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'

const hiddenChanged = 'main_page_hidden_changed'

interface Hooks {
  onPageShown?(): void
  onPageHidden?(): void
}

/** Tells a page in a tab of the main page when it is shown or hidden, and keeps the status bar's signs dark there. */
export class BaseTabPageState {
  readonly index: number
  readonly #hooks: Hooks

  constructor(index: number, hooks: Hooks = {}) {
    this.index = index
    this.#hooks = hooks
  }

  start(): void {
    ScreenUtil.setSystemUIOverlayStyle('dark')
    EasyEvents.register(hiddenChanged, { valueListener: this.#onHiddenChanged })
  }

  dispose(): void {
    EasyEvents.unregister(hiddenChanged, { listener: this.#onHiddenChanged })
  }

  readonly #onHiddenChanged = ({ value, extra }: EasyEvent) => {
    if (value !== this.index) return
    if (extra === 1) {
      this.#hooks.onPageHidden?.()
      return
    }
    ScreenUtil.setSystemUIOverlayStyle('dark')
    this.#hooks.onPageShown?.()
  }
}
