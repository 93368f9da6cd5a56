import { GuideReport } from '#business/report/guide/GuideReport.ts'
import { PackedAnimation } from '#common/ui/animation/PackedAnimation.tsx'
import { Guide } from './Guide.tsx'
import styles from './VideoSlideGuide.module.css'

/** How usage rows call the pager of caller shows. */
const overCallShows = 6

/** Tells over the video pager that the next video comes from below. Touches go to the pager. */
export class VideoSlideGuide extends Guide {
  readonly guideType = 2

  override async dismiss(): Promise<void> {
    if (this.isShowing) GuideReport.reportEx(6, this.source)
    await super.dismiss()
  }

  protected override buildGuide() {
    return (
      <div className={styles.veil}>
        <strong className={this.source === overCallShows ? styles.belowCaller : ''}>上滑加载更多</strong>
        <PackedAnimation name="slide" loop className={styles.hand} />
      </div>
    )
  }
}
