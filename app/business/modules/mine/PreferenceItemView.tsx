import type { ReactNode } from 'react'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './PreferenceItemView.module.css'

interface Props {
  leadingIcon?: ReactNode
  title: string | null
  onTap: () => void
}

/** A row that leads somewhere. */
export function PreferenceItemView({ leadingIcon, title, onTap }: Props) {
  return (
    <button type="button" className={styles.row} onClick={onTap}>
      {leadingIcon}
      {title}
      <Picture name="mine_right_arrow" width={6} height={11} className={styles.arrow} />
    </button>
  )
}
