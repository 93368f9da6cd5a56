import type { ReactNode } from 'react'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { useStatusBarStyle } from '#platform'
import styles from './BasePageWithTitleBarContainer.module.css'

interface Props {
  title: string
  /** Runs before the page closes. */
  onBack?: () => void
  /** The content lies on the colours themselves. */
  withoutSheet?: boolean
  children: ReactNode
}

/** A secondary page: a white sheet below a title bar in the house colours. */
export function BasePageWithTitleBarContainer({ title, onBack, withoutSheet = false, children }: Props) {
  useStatusBarStyle('light')
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <h1 className={styles.title}>{title}</h1>
        <div className={styles.back}>
          <BackButton colour="white" onBack={onBack} />
        </div>
      </header>
      <div className={`${styles.body} ${withoutSheet ? '' : styles.sheet}`}>{children}</div>
    </div>
  )
}
