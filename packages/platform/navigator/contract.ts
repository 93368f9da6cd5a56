import type { ReactNode } from 'react'
import type { Life } from './Life.ts'

export type Params = Readonly<Record<string, unknown>>

/**
 * Runs once per push, when the page's script is there. A page that only code opens declares what it takes (`P`) and
 * what it answers (`R`). One with a path reads and checks its parameters itself; where they lead to no page it throws,
 * and the fan reads that this page can't be opened. `page` is the page's hand on itself: it closes this very page,
 * whatever lies on top meanwhile.
 */
export type OpenPage<P = Params, R = unknown> = (params: P, life: Life, page: EntryHandle<R>) => ReactNode

export interface PageScript<P = Params, R = unknown> {
  open: OpenPage<P, R>
}

/** A page with a script of its own. */
export interface PageEntry<P = Params, R = unknown> {
  load: () => Promise<PageScript<P, R>>
  /** Here already. */
  script?: PageScript<P, R>
  /** Fades in over the page below, which it covers all the same. */
  fades?: boolean
  /** Black, as its script is waited for too. */
  isDark?: boolean
}

export interface RouteEntry<Path extends string = string> extends PageEntry {
  path: Path
  /** Its parameters are more than texts: no link opens it, only code that brings them. */
  onlyWithParams?: boolean
}

/** Colour of the signs in the phone's status bar. */
export type StatusBarStyle = 'dark' | 'light'

/** What an entry says to a system back or a tap on its barrier: leave, or stay. */
export type LeaveAnswer = 'leave' | 'stay'

export interface EntryOptions {
  name?: string | null
  /** Asked before a system back or a barrier tap closes the entry; a plain pop is never refused. */
  onLeave?: () => LeaveAnswer
  /**
   * Of a page: dark unless given. Of what one can look through: the page's below unless given.
   * `setStatusBarStyle` changes it later.
   */
  statusBarStyle?: StatusBarStyle
}

export interface PageOptions extends EntryOptions {
  /** Takes the place of the top entry. */
  replace?: boolean
  /** Closes everything below once the page is open. */
  clear?: boolean
  /** Pages below stay drawn. */
  seeThrough?: boolean
  /** Fades in where it is. */
  fades?: boolean
}

export interface DialogOptions extends EntryOptions {
  /** A tap beside the dialog closes it; true unless given. */
  barrierDismissible?: boolean
  /** A CSS colour; the house veil unless given. */
  barrierColor?: string
  /** Blurs the pages below by so many pixels. */
  barrierBlur?: number
  /** Blurs the page as it stands when the dialog opens: for a dialog in which something moves, above pictures and texts. */
  isStillBelow?: boolean
}

/** The opened entry. `close` closes this very entry wherever it stands, and does nothing once it is gone. */
export interface EntryHandle<R = unknown> {
  readonly name: string | null
  readonly isOpen: boolean
  /** Settles however the entry leaves: with the result of the pop, else null. */
  readonly closed: Promise<R | null>
  close(result?: R): void
  /** Asks this from now on before a system back or a barrier tap closes the entry. */
  onLeave(ask: () => LeaveAnswer): void
}

export interface EntryInfo {
  readonly name: string | null
  readonly kind: 'page' | 'dialog' | 'sheet'
}

/**
 * Called inside the push or pop, with the entry that is now below or on top.
 * What is replaced, cleared, or closed below the top is not announced.
 */
export interface NavigatorObserver {
  didPush?(entry: EntryInfo, previous: EntryInfo | null): void
  didPop?(entry: EntryInfo, previous: EntryInfo | null): void
}

export type BuildEntry<R = unknown> = (life: Life, handle: EntryHandle<R>) => ReactNode

export interface NavigatorPort {
  push<R = unknown>(build: BuildEntry<R>, options?: PageOptions): EntryHandle<R>
  /** Centred above the pages, with the one entrance that all dialogs share. */
  dialog<R = unknown>(build: BuildEntry<R>, options?: DialogOptions): EntryHandle<R>
  /** Slides up from the lower edge. */
  sheet<R = unknown>(build: BuildEntry<R>, options?: DialogOptions): EntryHandle<R>
  readonly top: EntryInfo | null
  readonly canPop: boolean
  /** The topmost open entry of this name. */
  find(name: string): EntryHandle | null
  /** Closes the top entry; the last page stays. */
  pop(result?: unknown): void
  /** Pops until the top has this name; stops at the first page when none has it. */
  popUntil(name: string): void
  popToFirst(): void
  /** A system back; false when nothing was left to close, so the host leaves the app. */
  back(): boolean
  observe(observer: NavigatorObserver): () => void
  /** Shows something above all entries until the returned function is called. */
  showAbove(build: () => ReactNode): () => void
  /** From now on the style of the page that is on top now; it comes back with that page. */
  setStatusBarStyle(style: StatusBarStyle): void
}
