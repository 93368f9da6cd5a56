import type { ReactNode } from 'react'
import { ContentTitleText, ContentTitleTextNoMore } from '#business/ui/ContentTitleText.tsx'
import styles from './Block.module.css'

interface Props {
  title: string
  onClickMore?: () => void
  /** Of the content. */
  height?: number
  children: ReactNode
}

/** A part of the home tab under its title, as high before its content has come as after. */
export function Block({ title, onClickMore, height, children }: Props) {
  return (
    <section className={styles.block}>
      <div className={styles.title}>
        {onClickMore ? (
          <ContentTitleText title={title} onClickMore={onClickMore} />
        ) : (
          <ContentTitleTextNoMore title={title} />
        )}
      </div>
      <div style={{ height }}>{children}</div>
    </section>
  )
}
