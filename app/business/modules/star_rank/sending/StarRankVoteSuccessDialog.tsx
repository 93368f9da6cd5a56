/*
 * Covers the screen with an animation, the points just given and the fan's total for the star,
 * plays a sound, and closes after 1.5 seconds. Calling prepare beforehand is optional and fetches
 * the same animation that show plays.
 */
import { prepareAnimations } from '#common/ui/animation/loadAnimation.ts'
import { PackedAnimation } from '#common/ui/animation/PackedAnimation.tsx'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { StrokeAndGradientText } from '#common/ui/text/StrokeAndGradientText.tsx'
import { rootNavigator } from '#platform'
import { playSound } from '#system/utils/playSound.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import styles from './StarRankVoteSuccessDialog.module.css'

const duration = 1500
/**
 * The colour has to follow the spread, or one set in blurred would win.
 */
const night = { ...blurred, barrierColor: '#1b1450b3' }

/** Celebrates points that were given, and goes by itself. */
export class StarRankVoteSuccessDialog {
  /** The stars rise at once when they were fetched before. */
  static prepare(): void {
    prepareAnimations('score')
  }

  /**
   * Points of 2000 with a total of 5000 read +2000积分 and 贡献5000积分. A null name simply leaves its
   * place empty.
   */
  static show(points: number, totalPoints: number, starName: string | null): void {
    playSound('energyvote')
    rootNavigator.dialog((life, dialog) => {
      const timer = setTimeout(() => dialog.close(), duration)
      // When the dialog goes earlier, the timer must not close it a second time.
      life.onEnd(() => clearTimeout(timer))
      return (
        <div
          className={styles.party}
          style={{ width: ScreenUtil.width, height: ScreenUtil.height }}
          role="status"
        >
          <PackedAnimation name="score" covers className={styles.stars} />
          <div className={styles.gain}>
            <StrokeAndGradientText
              text={`+${points}积分`}
              gradient="linear-gradient(#ffb3b3, #ff7c7c)"
              strokeWidth={10}
              style={{ color: '#fff' }}
            />
          </div>
          <p className={styles.total}>
            累计为{starName}贡献{totalPoints}积分
          </p>
        </div>
      )
    }, night)
  }
}
