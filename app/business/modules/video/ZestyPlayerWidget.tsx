import type { ReactNode } from 'react'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import type { Life } from '#platform'
import type { PlayerOptions } from './options.ts'
import type { VideoControlModel } from './VideoControlModel.ts'

/** The player of one video, under the cover of its mode. */
export class ZestyPlayerWidget {
  /** Its content for a page that already stands; a new video needs a new one. It plays until `life` ends. */
  static open(
    _itemBean: VideoItemBean,
    _options: PlayerOptions & { videoControlModel: VideoControlModel },
    _life: Life,
  ): ReactNode {
    return <div style={{ height: '100%', background: '#000' }} />
  }
}
