import { KToast } from '#common/ui/toast/KToast.ts'
import { copyText } from '#platform'
import styles from './CopyButton.module.css'

interface Props {
  text: string
  /** Said when the text is in the clipboard; nothing unless given. */
  toast?: string
  onCopied?: () => void
}

/** Stands beside a number; the number itself should be selectable, for phones that refuse the clipboard. */
export function CopyButton({ text, toast = '', onCopied }: Props) {
  const copy = async () => {
    const success = await copyText(text)
    KToast.show(success ? toast : '复制失败，请长按选择', { inverseColor: true })
    if (success) onCopied?.()
  }
  return (
    <button type="button" className={styles.button} onClick={copy}>
      复制
    </button>
  )
}
