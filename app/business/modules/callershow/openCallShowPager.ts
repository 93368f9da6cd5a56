import { openVideoPager } from '../video/openVideoPager.ts'
import type { VideoPagerOptions } from '../video/options.ts'
import { DisplayMode, PlayMode } from '../video/PlayMode.ts'

interface Options extends Omit<VideoPagerOptions, 'mode' | 'displayMode' | 'cover'> {
  /** 6 the list, 7 my caller shows, 8 a star's page. */
  source: 6 | 7 | 8
}

/** Opens caller shows full screen, each below a call that seems to come in. True when one was removed from the phone. */
export const openCallShowPager = (options: Options) =>
  openVideoPager<boolean>({
    ...options,
    mode: PlayMode.CallShow,
    displayMode: DisplayMode.Covered,
    cover: () => import('./cover/CallShowPlayerCover.tsx'),
  })
