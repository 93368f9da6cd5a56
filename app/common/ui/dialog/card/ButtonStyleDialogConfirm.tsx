import { UIFontConfig } from '../../text/UIFontConfig.ts'
import styles from './ButtonStyleDialogConfirm.module.css'

/** The look of a confirming button: a white text on colours from left to right, in whatever box it is put. */
export function ButtonStyleDialogConfirm({ text, colors }: { text: string; colors: readonly string[] }) {
  return (
    <span
      className={styles.fill}
      style={{
        ...UIFontConfig.commonDialogButtonText,
        backgroundImage: `linear-gradient(90deg, ${colors.join(', ')})`,
      }}
    >
      {text}
    </span>
  )
}
