import type { ReactNode } from 'react'

/** Points newcomers to the tabs of the main page. */
export class BottomTabBarGuide {
  static onTabChanged(_tab: number): void {}

  static build(): ReactNode {
    return null
  }
}
