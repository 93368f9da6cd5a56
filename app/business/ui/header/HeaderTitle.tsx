import type { ReactNode } from 'react'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { HeaderBar } from '#common/ui/refresh/HeaderWithRefresh.tsx'
import { useStatusBarStyle } from '#platform'
import styles from './HeaderTitle.module.css'

interface Props {
  title: string
  isScrolled: boolean
  /** Runs before the arrow leaves the page. */
  onBack?: () => void
  /** Stands at the right end. */
  children?: ReactNode
}

/** The title over a header's picture; its bar turns white as the list covers the picture. */
export function HeaderTitle({ title, isScrolled, onBack, children }: Props) {
  // At first; the header changes it while the list scrolls.
  useStatusBarStyle('light')
  return (
    <HeaderBar>
      <div className={styles.cover} />
      <div className={`${styles.bar} ${isScrolled ? '' : styles.light}`}>
        <BackButton colour={isScrolled ? 'black' : 'white'} onBack={onBack} />
        <h1>{title}</h1>
        <div className={styles.side}>{children}</div>
      </div>
    </HeaderBar>
  )
}
