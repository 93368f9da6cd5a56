import type { ReactNode } from 'react'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import type { Life } from '#platform'
import type { PlayerOptions } from './options.ts'
import { PlayerView } from './player/PlayerView.tsx'
import { ZestyPlayer } from './player/ZestyPlayer.ts'
import type { VideoControlModel } from './VideoControlModel.ts'

/** The player of one video, under the cover of its mode. */
export class ZestyPlayerWidget {
  /** Its content for a page that already stands; a new video needs a new one. It plays until `life` ends. */
  static open(
    itemBean: VideoItemBean,
    options: PlayerOptions & { videoControlModel: VideoControlModel },
    life: Life,
  ): ReactNode {
    const player = life.own(new ZestyPlayer(itemBean, options, life))
    player.start()
    player.enter()
    return <PlayerView player={player} />
  }
}
