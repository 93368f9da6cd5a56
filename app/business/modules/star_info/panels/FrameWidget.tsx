import type { ReactNode } from 'react'
import { ContentTitleTextNoMore } from '#business/ui/ContentTitleText.tsx'
import { StarInfoFont } from '../StarInfoFont.ts'
import styles from './FrameWidget.module.css'

interface Props {
  title: string
  height: number
  /** Its strip runs off the screen's right edge, and so does the card. */
  isOpen?: boolean
  children: ReactNode
}

/** The card that a panel of a star's page stands on. */
export function FrameWidget({ title, height, isOpen = false, children }: Props) {
  return (
    <section className={`${styles.frame} ${isOpen ? styles.open : ''}`} style={{ height }}>
      <div className={styles.title}>
        <ContentTitleTextNoMore title={title} style={StarInfoFont.title} />
      </div>
      {children}
    </section>
  )
}
