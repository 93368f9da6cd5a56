import type { CoverLoader } from '../options.ts'
import type { PlayMode } from '../PlayMode.ts'

/** The covers of this feature; a mode without one plays bare unless its opener brings a cover. */
export const covers: Partial<Record<PlayMode, CoverLoader>> = {
  Normal: () => import('./NormalCover.tsx'),
  TopicVideo: () => import('./TopicCover.tsx'),
  SupportFullScreen: () => import('./FullScreenCover.tsx'),
  Feed: () => import('./FeedCover.tsx'),
}
