/*
 * Draws a mock incoming call from a fixed name, number and pictures, and keeps no state. The
 * component above decides through the props whether the buttons move and what a tap does; reject
 * and answer share one callback, which isn't told which of them was tapped.
 */
import { Picture } from '#common/ui/Picture.tsx'
import styles from './CallShowCoverTemplateWidget.module.css'

interface Props {
  /** Its buttons jump. */
  isRinging: boolean
  /** Both buttons lead to setting the caller show. */
  onTap: () => void
}

/** Looks like a call that comes in. */
export function CallShowCoverTemplateWidget({ isRinging, onTap }: Props) {
  // While isRinging is false the root carries no class, so styles that hang on ringing don't
  // apply.
  return (
    <div className={isRinging ? styles.ringing : undefined}>
      <div className={styles.caller}>
        <span className={styles.avatar}>
          <Picture name="img_duredora_default_ic" width={60} />
        </span>
        <b>澄悦星港</b>
        123-4567-8901
      </div>
      <button type="button" className={`${styles.button} ${styles.reject}`} aria-label="挂断" onClick={onTap}>
        <Picture name="icon_resist_ic" width={66} />
      </button>
      <button type="button" className={`${styles.button} ${styles.answer}`} aria-label="接听" onClick={onTap}>
        <Picture name="icon_answer_ic" width={66} />
      </button>
    </div>
  )
}
