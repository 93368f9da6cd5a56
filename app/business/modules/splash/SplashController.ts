import type { ReactNode } from 'react'

/** An ad that covers the launch page. */
export interface Splash {
  /** Whether the ad is now on screen; `onEnd` then runs once, when its display ends. */
  show(onEnd: () => void): Promise<boolean>
  build(): ReactNode
}

/** Chooses the ad of a start. There are none yet. */
export class SplashController {
  static readonly instance = new SplashController()

  async initialize(): Promise<void> {}

  async getSplash(): Promise<Splash | null> {
    return null
  }
}
