import type { ReactNode } from 'react'
import { ChangeNotifier, type EntryHandle, type Life, type PageEntry, type Params } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** A page whose script is on its way, or that could not be opened. */
export class RoutePageModel extends ChangeNotifier {
  state: 'loading' | 'open' | 'noScript' | 'refused' = 'loading'
  content: ReactNode = null
  readonly #entry: PageEntry
  readonly #params: Params
  readonly #life: Life
  readonly #page: EntryHandle
  readonly #colourSigns: (failed: boolean) => void

  constructor(
    entry: PageEntry,
    params: Params,
    life: Life,
    page: EntryHandle,
    colourSigns: (failed: boolean) => void,
  ) {
    super()
    this.#entry = entry
    this.#params = params
    this.#life = life
    this.#page = page
    this.#colourSigns = colourSigns
  }

  async load(): Promise<void> {
    this.#become('loading')
    const script = await this.#entry.load().catch((error: unknown) => {
      LogUtil.error({ tag: 'route', msg: `no script for ${this.#page.name}: ${error}` })
      return null
    })
    // As it opens, a page colours the status bar and tells that it is shown: nothing to do below another page.
    if (this.#life.covered) await new Promise<void>((seen) => this.#life.onUncover(seen))
    if (this.#life.ended) return
    this.#colourSigns(!script)
    if (!script) return this.#become('noScript')
    try {
      this.content = script.open(this.#params, this.#life, this.#page)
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
