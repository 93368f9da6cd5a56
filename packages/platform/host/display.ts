import type { StatusBarStyle } from '../navigator/contract.ts'
import { service } from './service.ts'

export type ScreenOrientations = 'portrait-primary' | 'portrait' | 'landscape' | 'any'

export interface Display {
  /** Shows or hides the phone's status and navigation bars. */
  showSystemBars(shown: boolean): void
  /** The ways the phone may be held; the screen turns when it must. */
  allowOrientations(orientations: ScreenOrientations): Promise<void>
  /** Colour of the signs in the status bar. */
  setStatusBarStyle(style: StatusBarStyle): void
}

/** A browser turns the screen only in some states and has no bars of a phone, so it does what it can. */
export const display = service('display', {
  showSystemBars() {},
  async allowOrientations(orientations) {
    const screenOrientation = screen.orientation as ScreenOrientation & { lock?(to: string): Promise<void> }
    await screenOrientation.lock?.(orientations).catch(() => {})
  },
  setStatusBarStyle() {},
})
