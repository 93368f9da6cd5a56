import type { ReactNode } from 'react'
import { ChangeNotifier, type EntryHandle, type Life } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** A page whose script is on its way, or that could not be opened. */
export class RoutePageModel extends ChangeNotifier {
  state: 'loading' | 'open' | 'noScript' | 'refused' = 'loading'
  content: ReactNode = null
  readonly #load: () => Promise<() => ReactNode>
  readonly #life: Life
  readonly #page: EntryHandle
  readonly #colourSigns: (failed: boolean) => void

  constructor(
    load: () => Promise<() => ReactNode>,
    life: Life,
    page: EntryHandle,
    colourSigns: (failed: boolean) => void,
  ) {
    super()
    this.#load = load
    this.#life = life
    this.#page = page
    this.#colourSigns = colourSigns
  }

  async load(): Promise<void> {
    this.#become('loading')
    const open = await this.#load().catch((error: unknown) => {
      LogUtil.error({ tag: 'route', msg: `no script for ${this.#page.name}: ${error}` })
      return null
    })
    // As it opens, a page colours the status bar and tells that it is shown: nothing to do below another page.
    if (this.#life.covered) await new Promise<void>((seen) => this.#life.onUncover(seen))
    if (this.#life.ended) return
    if (open) return this.open(open)
    this.#colourSigns(true)
    this.#become('noScript')
  }

  /** The script is here. */
  open(open: () => ReactNode): void {
    this.#colourSigns(false)
    try {
      this.content = open()
      this.#become('open')
    } catch (error) {
      LogUtil.error({ tag: 'route', msg: `${this.#page.name} refuses its parameters: ${error}` })
      this.refuse()
    }
  }

  /** The page can't be shown. */
  refuse(): void {
    this.#colourSigns(true)
    this.#become('refused')
  }

  #become(state: RoutePageModel['state']): void {
    this.state = state
    this.notifyListeners()
  }
}
