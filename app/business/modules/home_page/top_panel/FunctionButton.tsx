import type { ReactNode } from 'react'
import { ImageButton } from '#common/ui/button/ImageButton.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import styles from './FunctionButton.module.css'

interface Props {
  picture: string
  label: string
  onTap: () => void
  /** A badge; the box that it stands in is the picture's. */
  children?: ReactNode
}

/** One of the large entries at the head of the home tab. */
export function FunctionButton({ picture, label, onTap, children }: Props) {
  return (
    <ImageButton onTap={onTap}>
      <span className={styles.button} style={UIFontConfig.homePageBtnText}>
        <span className={styles.picture}>
          <Picture name={picture} width={50} />
          {children}
        </span>
        {label}
      </span>
    </ImageButton>
  )
}
