import type { ReactNode } from 'react'
import type { PageLoader } from '#business/base/GrowingPager.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import type { ChangeNotifier, EntryHandle, Life, VideoController, VideoSource } from '#platform'
import type { DisplayMode, PlayMode } from './PlayMode.ts'
import type { VideoControlModel } from './VideoControlModel.ts'
import type { PlayerCallbacks } from './watch/PlayerSimpleListener.ts'

/** The player as its cover sees it. */
export interface CoveredPlayer extends ChangeNotifier {
  readonly itemBean: VideoItemBean
  readonly mode: PlayMode
  readonly controlModel: VideoControlModel
  /** Null until the player comes on, and again when the fan has moved on to another video. */
  readonly controller: VideoController | null
  /** The page that shows the player; null where it stands inside another page. */
  readonly page: EntryHandle | null
  /** Loads a video that failed anew. */
  tryAgain(): void
}

/** Draws what lies over a video, once for every player. */
export type OpenCover = (player: CoveredPlayer, life: Life) => ReactNode

/** A cover is a script of its own: `() => import('./MyCover.tsx')`, which exports `open`. */
export type CoverLoader = () => Promise<{ open: OpenCover }>

export interface PlayerOptions {
  /** `Normal` unless given. */
  mode?: PlayMode
  /** `WrapContent` unless given. */
  displayMode?: DisplayMode
  /** Plays from the video cache, and fills it. */
  isNeedCache?: boolean
  isNeedSilence?: boolean
  /** Stands there until the video is prepared, in place of its first picture. */
  loadingWidget?: ReactNode
  videoListener?: PlayerCallbacks
  /** Takes the place of the mode's own cover. */
  cover?: CoverLoader
  /** For videos that lie on the phone: where this one is; null for one from the network. */
  sourceOf?: (video: VideoItemBean) => VideoSource | null
}

export interface VideoPagerOptions extends PlayerOptions {
  /** The videos; may grow while the pager is open. */
  entities: VideoItemBean[]
  /** The first one shown. */
  position: number
  /** The opener's number in usage rows. */
  source?: number
  termId?: string
  termName?: string
  /** The opener's own; it outlives the pager. */
  videoControlModel?: VideoControlModel
  /** Asked at the last video. */
  nextPageLoader?: PageLoader<VideoItemBean>
  /** True unless given. */
  isCanScrollPage?: boolean
}
