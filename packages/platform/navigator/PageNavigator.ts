/*
 * Keeps two lists, bottom first: `#stack` with what is open, which decides what is on top, and
 * `#drawn` with the same entries plus those still leaving. Opening runs through `#open`, closing
 * through `#close` or `#popWhile`, and they end in `#changed`, which gives entries their places,
 * tells them whether they are covered and colours the status bar. A view listens, draws, and
 * answers with `settle`, which lets `#arrange` hide or forget what is out of sight. The lists are
 * replaced, not altered in place, so a loop over one isn't disturbed by code that pushes or pops
 * meanwhile.
 */
import type { ReactNode } from 'react'
import { display } from '../host/display.ts'
import { attempt } from '../state/attempt.ts'
import { ChangeNotifier } from '../state/ChangeNotifier.ts'
import type {
  BuildEntry,
  DialogOptions,
  EntryHandle,
  EntryInfo,
  NavigatorObserver,
  NavigatorPort,
  PageOptions,
  StatusBarStyle,
} from './contract.ts'
import { Entry } from './Entry.ts'

/**
 * The stack of pages, dialogs and sheets. It works without a view; a view draws `drawn`, which also holds
 * closed entries until they have left the screen, and says through `settle` when something has come to rest.
 * Code of pages and observers runs inside a push or pop: its failure doesn't leave the stack half changed.
 */
export class PageNavigator extends ChangeNotifier implements NavigatorPort {
  readonly #applyStatusBarStyle: (style: StatusBarStyle) => void
  #statusBarStyle: StatusBarStyle | null = null
  #stack: Entry[] = []
  #drawn: readonly Entry[] = []
  #above: readonly { id: number; content: ReactNode }[] = []
  #aboveCount = 0
  #observers: NavigatorObserver[] = []

  constructor(applyStatusBarStyle: (style: StatusBarStyle) => void = () => {}) {
    super()
    this.#applyStatusBarStyle = applyStatusBarStyle
  }

  get drawn(): readonly Entry[] {
    return this.#drawn
  }

  get above(): readonly { id: number; content: ReactNode }[] {
    return this.#above
  }

  get top(): Entry | null {
    return this.#stack.at(-1) ?? null
  }

  get canPop(): boolean {
    return this.top !== null && !this.#isLastPage(this.top)
  }

  find(name: string): EntryHandle | null {
    return this.#stack.findLast((entry) => entry.name === name) ?? null
  }

  push<R>(build: BuildEntry<R>, options: PageOptions = {}): EntryHandle<R> {
    return this.#open('page', build, options)
  }

  dialog<R>(build: BuildEntry<R>, options: DialogOptions = {}): EntryHandle<R> {
    return this.#open('dialog', build, options)
  }

  sheet<R>(build: BuildEntry<R>, options: DialogOptions = {}): EntryHandle<R> {
    return this.#open('sheet', build, options)
  }

  pop(result: unknown = null): void {
    if (this.top) this.#close(this.top, result)
  }

  popUntil(name: string): void {
    this.#popWhile((top) => top.name !== name)
  }

  popToFirst(): void {
    this.#popWhile(() => true)
  }

  back(): boolean {
    const { top } = this
    if (!top) return false
    // The last page is asked too, before the check below lets the host leave the app. An entry
    // that stays, or has closed itself meanwhile, has used up the back.
    if (!this.#mayLeave(top) || !top.isOpen) return true
    if (this.#isLastPage(top)) return false
    this.#close(top, null)
    return true
  }

  /** A tap beside a dialog or sheet. */
  tapBarrier(entry: Entry): void {
    if (entry.options.barrierDismissible !== false && this.#mayLeave(entry)) this.#close(entry, null)
  }

  observe(observer: NavigatorObserver): () => void {
    this.#observers = [...this.#observers, observer]
    return () => {
      this.#observers = this.#observers.filter((each) => each !== observer)
    }
  }

  showAbove(build: () => ReactNode): () => void {
    const id = ++this.#aboveCount
    this.#above = [...this.#above, { id, content: build() }]
    this.notifyListeners()
    return () => {
      this.#above = this.#above.filter((each) => each.id !== id)
      this.notifyListeners()
    }
  }

  setStatusBarStyle(style: StatusBarStyle, page: Entry | null = this.#topPage): void {
    if (page) page.options.statusBarStyle = style
    this.#styleStatusBar()
  }

  /** The entry's way to its place is over. */
  settle(entry: Entry): void {
    if (entry.place === 'away') this.#drawn = this.#drawn.filter((each) => each !== entry)
    else if (entry.place === 'front') entry.rested = true
    this.#arrange()
  }

  override removeListener(listener: () => void): void {
    super.removeListener(listener)
    // Without a view nobody calls `settle`, so closed entries waiting to leave the screen have to
    // be dropped now.
    if (!this.hasListeners) this.#arrange()
  }

  #open<R>(
    kind: EntryInfo['kind'],
    build: BuildEntry<R>,
    options: PageOptions & DialogOptions,
  ): EntryHandle<R> {
    const below = this.top
    if (below) below.focused ??= document.activeElement
    const entry = new Entry(kind, { ...options }, (each, result) => this.#close(each, result))
    // The first entry, or one without a view, has no entrance: it counts as rested at once and
    // hides what it covers without waiting for `settle`.
    entry.enters = this.hasListeners && this.#drawn.length > 0
    entry.rested = !entry.enters
    // Taken before the new entry joins the stack, so it can't remove itself. `clear` wins over
    // `replace`, which on an empty stack removes nothing.
    const gone = options.clear ? this.#stack : options.replace && below ? [below] : []
    const handle = entry as EntryHandle<R>
    this.#stack = [...this.#stack, entry]
    this.#drawn = [...this.#drawn, entry]
    if (!options.replace) this.#announce('didPush', entry, below)
    try {
      entry.content = build(entry.life, handle)
    } catch (error) {
      // What was to be replaced or cleared is still open here, so a failed page costs nothing
      // below it; the didPop evens out the didPush already announced.
      this.#remove([entry])
      if (!options.replace) this.#announce('didPop', entry, this.top)
      this.#changed()
      throw error
    }
    this.#remove(gone)
    this.#changed()
    return handle
  }

  #close(entry: Entry, result: unknown): void {
    if (!entry.isOpen || this.#isLastPage(entry)) return
    const wasTop = entry === this.top
    this.#remove([entry], result)
    if (wasTop) this.#announce('didPop', entry, this.top)
    this.#changed()
  }

  /** Pages between the old top and the new one are never shown on the way. */
  #popWhile(test: (top: Entry) => boolean): void {
    // `top` is read anew each round, as observers and ending lives may push or close entries
    // themselves.
    while (this.top && !this.#isLastPage(this.top) && test(this.top)) {
      const { top } = this
      this.#remove([top])
      this.#announce('didPop', top, this.top)
    }
    this.#changed()
  }

  #remove(entries: readonly Entry[], result: unknown = null): void {
    const open = entries.filter((entry) => entry.isOpen)
    // The stack shrinks before the lives end, so code that runs at an end already sees the new
    // top.
    this.#stack = this.#stack.filter((entry) => !open.includes(entry))
    for (const entry of open) attempt(() => entry.end(result))
  }

  #isLastPage(entry: Entry): boolean {
    return entry.kind === 'page' && !this.#stack.some((other) => other.kind === 'page' && other !== entry)
  }

  #mayLeave(entry: Entry): boolean {
    return attempt(() => entry.options.onLeave?.()) !== 'stay'
  }

  #announce(event: 'didPush' | 'didPop', entry: Entry, previous: Entry | null): void {
    for (const observer of this.#observers) {
      // One that left during this round is passed over; one that joined hears only the next event.
      if (this.#observers.includes(observer)) attempt(() => observer[event]?.(entry, previous))
    }
  }

  #changed(): void {
    this.#arrange()
    let covered = false
    // From the top down: for [a, b, dialog] the dialog and 'b' get false, and 'a' gets true if 'b'
    // covers.
    for (const entry of this.#stack.toReversed()) {
      attempt(() => entry.life.setCovered(covered))
      covered ||= entry.covers
    }
    this.#styleStatusBar()
  }

  get #topPage(): Entry | null {
    return this.#stack.findLast((entry) => entry.covers) ?? null
  }

  #styleStatusBar(): void {
    // A dialog without a style of its own is looked through, but a covering page ends the search,
    // and without a style gives 'dark'.
    const entry = this.#stack.findLast(({ covers, options }) => covers || options.statusBarStyle)
    const style = entry?.options.statusBarStyle ?? 'dark'
    if (style === this.#statusBarStyle) return
    this.#statusBarStyle = style
    this.#applyStatusBarStyle(style)
  }

  /** Finds each entry's place, from the top down, and forgets closed entries that nobody sees. */
  #arrange(): void {
    let over: Entry | null = null
    let hidden = false
    const kept: Entry[] = []
    for (const entry of this.#drawn.toReversed()) {
      // `entry.hidden` still holds the last round's value, so a page closed while out of sight is
      // dropped instead of being shown leaving.
      if (!entry.isOpen && (hidden || entry.hidden || !this.hasListeners)) continue
      if (!entry.isOpen && !over) entry.place = 'away'
      else if (entry.place !== 'away') entry.place = over?.glides ? 'back' : 'front'
      entry.hidden = hidden
      kept.unshift(entry)
      // Only open entries cover, so the page below a leaving one is drawn again. A new page hides
      // those below only once it has rested: until then [a, b] shows both while 'b' comes in.
      if (entry.isOpen && entry.covers) {
        over ??= entry
        hidden ||= entry.rested
      }
    }
    this.#drawn = kept
    this.notifyListeners()
  }
}

/** The app's one stack of pages. */
export const rootNavigator = new PageNavigator((style) => display.setStatusBarStyle(style))
