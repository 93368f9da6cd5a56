import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { eventReport } from '../eventReport.ts'

/** Usage rows of the discover tab. */
export class DiscoverReport {
  /** How the fan came: 2 by the bottom bar, 1 from another page. */
  static currentSource = 2

  /**
   * 1 shown, 2 featured video tapped, 3 the past terms, 4 tidbit tapped, 5 scrolled sideways, 6 scrolled up or down,
   * 7 loads more.
   */
  static reportEx = eventReport('lumaroo_discover', {
    source: () => DiscoverReport.currentSource,
    video_id: '',
    new: 99,
    term_id: '',
    term_name: '',
  }).reportEx

  /** What a row says of a tapped video. */
  static about = ({ videoId, label }: VideoItemBean) => ({
    video_id: videoId,
    new: label?.includes('new') ? 1 : 2,
  })
}
