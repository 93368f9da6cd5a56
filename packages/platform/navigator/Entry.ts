import type { ReactNode } from 'react'
import type { DialogOptions, EntryHandle, EntryInfo, LeaveAnswer, PageOptions } from './contract.ts'
import { Life } from './Life.ts'

/** Where an entry is drawn, or on its way to: in front, a little back below a page that glided over it, or away. */
export type Place = 'front' | 'back' | 'away'

let count = 0

/** One page, dialog or sheet of the stack. */
export class Entry implements EntryHandle, EntryInfo {
  readonly id = ++count
  readonly kind: EntryInfo['kind']
  readonly options: PageOptions & DialogOptions
  readonly life = new Life()
  readonly closed: Promise<unknown>
  /** Closes this entry, wherever it stands. */
  readonly close: (result?: unknown) => void

  isOpen = true
  content: ReactNode = null
  /** What had the focus when something was opened above. */
  focused: Element | null = null

  /** Has yet to come in; what is there from the start doesn't. */
  enters = true
  place: Place = 'front'
  /** Has come to rest in front once, so that nothing below it needs to be drawn. */
  rested = false
  /** Completely covered: alive, but not drawn. */
  hidden = false

  #settle: (result: unknown) => void = () => {}

  constructor(
    kind: EntryInfo['kind'],
    options: PageOptions & DialogOptions,
    close: (entry: Entry, result: unknown) => void,
  ) {
    this.kind = kind
    this.options = options
    this.closed = new Promise((resolve) => {
      this.#settle = resolve
    })
    this.close = (result = null) => close(this, result)
  }

  get name(): string | null {
    return this.options.name ?? null
  }

  /** Nothing below it can be seen. */
  get covers(): boolean {
    return this.kind === 'page' && !this.options.seeThrough
  }

  /** Comes in from the side and moves the page below back a little; other pages fade in where they are. */
  get glides(): boolean {
    return this.covers && !this.options.clear && !this.options.fades
  }

  onLeave(ask: () => LeaveAnswer): void {
    this.options.onLeave = ask
  }

  /** Settles `closed` and ends the life. */
  end(result: unknown): void {
    this.isOpen = false
    this.#settle(result)
    this.life.end()
  }
}
