import { integer, text } from '#platform'
import { reportTable } from '#tellus'

export class VideoDetailReport extends reportTable('lumaroo_video_detail', {
  action: integer,
  video_type: integer,
  screen_type: integer,
  source: integer,
  video_id: text,
  term_id: text,
  term_name: text,
  new: integer,
  staytime: text,
  net: integer,
}) {
  /**
   * 1 a video came on, 2 play or pause tapped, 3 moved on, 5 the progress bar let go, 6 or 7 full screen entered or
   * left, 8 share tapped, 9 shared, 10 back tapped, 11 to 14 like and its undo, each tapped and done, 15 played to
   * its end. The video's type: 2 in an ordinary pager, else 1. The screen's: 1 full, else 2. The net: 1 Wi-Fi,
   * 2 mobile data, else 3. The stay is in whole seconds.
   */
  static reportEx(
    action: number,
    videoType: number,
    screenType: number,
    source: number,
    videoId: string,
    isNew: boolean,
    stayTime: string,
    netType: number,
    { termId = '', termName = '' } = {},
  ): void {
    new VideoDetailReport({
      action,
      video_type: videoType,
      screen_type: screenType,
      source,
      video_id: videoId,
      term_id: termId,
      term_name: termName,
      new: isNew ? 1 : 2,
      staytime: stayTime,
      net: netType,
    }).report()
  }
}
