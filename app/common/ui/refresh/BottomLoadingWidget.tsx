/*
 * Chooses between three contents for the row at a list's end: the closing words between two
 * ornaments, a turning arc with the loading words, or the failure words. `noMore` is asked first,
 * so it hides a failure.
 */
import type { LoadMode } from '#platform'
import { K } from '#resources/lang/K.ts'
import { Picture } from '../Picture.tsx'
import motion from '../turning.module.css'
import styles from './BottomLoadingWidget.module.css'
import { CircleGradientLoadingBarPainter } from './CircleGradientLoadingBarPainter.tsx'

interface Props {
  noMore: boolean
  /**
   * How the last step went. False shows the failure words, but a running load ('load') brings the
   * arc back, so a retry is seen at once.
   */
  success: boolean
  /** Null outside a footer. */
  loadState: LoadMode | null
  isUseBackground: boolean
}

/** The row at the end of a list: more is coming, couldn't come, or this was all. */
export function BottomLoadingWidget({ noMore, success, loadState, isUseBackground }: Props) {
  return (
    <div className={isUseBackground ? `${styles.box} ${styles.white}` : styles.box}>
      <div className={styles.row}>
        {noMore ? (
          <>
            <Picture name="loading_nomore_left_ic" {...ornament} />
            {K.footer_nomore_tips}
            <Picture name="loading_nomore_right_ic" {...ornament} />
          </>
        ) : loadState === 'load' || success ? (
          <>
            <CircleGradientLoadingBarPainter
              className={motion.turning}
              width={14}
              height={14}
              begin="#e3e3e3"
              end="#c4c4c4"
              progress={0.85}
              strokeWidth={2}
              offsetY={1.5}
            />
            {K.content_loading}
          </>
        ) : (
          '加载失败，上滑重试'
        )}
      </div>
    </div>
  )
}

/**
 * Read during rendering, when the module has already run to its end, so it may stand below the
 * component.
 */
const ornament = { width: 36, height: 17 }
