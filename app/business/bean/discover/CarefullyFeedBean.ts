import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'

type Term = { termId: string | null; termName: string | null }

/** One video of a featured term, for feeds that show the videos of many terms in a row. */
export class CarefullyFeedBean {
  termName: string | null
  termId: string | null
  videoInfo: VideoItemBean | null

  constructor({ termId, termName, videoInfo }: Term & { videoInfo: VideoItemBean | null }) {
    this.termName = termName
    this.termId = termId
    this.videoInfo = videoInfo
  }

  static covert(list: readonly VideoItemBean[] | null, term: Term): CarefullyFeedBean[] {
    return (list ?? []).map((videoInfo) => new CarefullyFeedBean({ ...term, videoInfo }))
  }
}
