/*
 * Shows rules in a titled card that can be closed. HTML folds newlines, so the breaks depend on
 * the text's style.
 */
import { ShowDialogWithClose } from '#common/ui/dialog/card/ShowDialogWithClose.tsx'
import { HeadedCard } from './HeadedCard.tsx'
import styles from './showRules.module.css'

export function showRules(title: string, lines: readonly string[]): void {
  ShowDialogWithClose.show({
    childWidget: (
      <HeadedCard title={title}>
        <p className={styles.text}>{lines.join('\n')}</p>
      </HeadedCard>
    ),
  })
}
