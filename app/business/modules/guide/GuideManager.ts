import type { ClassOf } from '#platform'
import { BottomTabBarGuide } from './BottomTabBarGuide.tsx'
import type { Guide } from './Guide.tsx'
import { VideoSlideGuide } from './VideoSlideGuide.tsx'
import { WelfareGetGuide } from './WelfareGetGuide.tsx'
import { ZestyEnergyGuide } from './ZestyEnergyGuide.tsx'

let manager: GuideManager | null = null

/** Holds the guides, which outlive the pages that show them. */
export class GuideManager {
  readonly #guides: readonly Guide[] = [
    new VideoSlideGuide(),
    new ZestyEnergyGuide(),
    new WelfareGetGuide(),
    new BottomTabBarGuide(),
  ]

  static getInstance(): GuideManager {
    manager ??= new GuideManager()
    return manager
  }

  getGuide<T extends Guide>(type: ClassOf<T>): T {
    return this.#guides.find((guide) => guide instanceof type) as T
  }
}
