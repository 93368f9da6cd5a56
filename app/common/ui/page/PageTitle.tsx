import type { ReactNode } from 'react'
import { useStatusBarStyle } from '#platform'
import { BackButton } from './BackButton.tsx'
import styles from './PageTitle.module.css'

interface Props {
  title: string
  /** Runs before the arrow leaves the page. */
  onBack?: () => void
  /** Stands at the right end of the title bar. */
  action?: ReactNode
  /** Stands in a bar of its own at the page's foot, also above an open keyboard. */
  button?: ReactNode
  children?: ReactNode
}

/** A white page with a back arrow and a centred title. What is longer than the screen scrolls below them. */
export function PageTitle({ title, onBack, action, button, children }: Props) {
  useStatusBarStyle('dark')
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <BackButton onBack={onBack} />
        <h1 className={styles.title}>{title}</h1>
        <div className={styles.action}>{action}</div>
      </header>
      <div className={styles.body}>{children}</div>
      {button && <footer className={styles.foot}>{button}</footer>}
    </div>
  )
}

export const PageTitleWithAction: (props: Props & { action: ReactNode }) => ReactNode = PageTitle
export const PageTitleWithButton: (props: Props & { button: ReactNode }) => ReactNode = PageTitle
