import type { Life } from '#platform'
import { SafeNotify } from '#system/utils/SafeNotify.ts'

export const PageDisplayState = { Show: 'Show', Hide: 'Hide' } as const
export type PageDisplayState = (typeof PageDisplayState)[keyof typeof PageDisplayState]

export const PageDisplayDetailState = {
  init: 'init',
  show: 'show',
  hide: 'hide',
  dispose: 'dispose',
} as const
export type PageDisplayDetailState = (typeof PageDisplayDetailState)[keyof typeof PageDisplayDetailState]

type OnDisplay = (state: PageDisplayState, detail: PageDisplayDetailState) => void

export class PageDisplayObserver {
  /** Tells that the page is shown, now, and that it is left; with `covers` also that another page covers it. */
  static observe(life: Life, onDisplay: OnDisplay, { covers = false } = {}): void {
    const tell = (state: PageDisplayState, detail: PageDisplayDetailState) => () =>
      SafeNotify.notify2(onDisplay, state, detail)
    life.onEnd(tell('Hide', 'dispose'))
    if (covers) {
      life.onCover(tell('Hide', 'hide'))
      life.onUncover(tell('Show', 'show'))
    }
    tell('Show', 'init')()
  }
}
