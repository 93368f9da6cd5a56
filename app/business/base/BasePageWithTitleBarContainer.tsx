import type { ReactNode } from 'react'
import { CircularImageButtonBigClick } from '#common/ui/button/CircularImageButtonBigClick.tsx'
import { rootNavigator } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import styles from './BasePageWithTitleBarContainer.module.css'

interface Props {
  title: string
  /** Runs before the page closes. */
  onBack?: () => void
  children: ReactNode
}

/** A secondary page: a white sheet below a title bar in the house colours. */
export function BasePageWithTitleBarContainer({ title, onBack, children }: Props) {
  const leave = () => {
    onBack?.()
    rootNavigator.back()
  }
  return (
    <div className={styles.page}>
      <header className={styles.bar} style={{ paddingTop: ScreenUtil.statusBarHeight }}>
        <h1 className={styles.title}>{title}</h1>
        <div className={styles.back}>
          <CircularImageButtonBigClick
            image="icon_back"
            size={40}
            imageSize={24}
            label="返回"
            onTap={leave}
          />
        </div>
      </header>
      <div className={styles.body}>{children}</div>
    </div>
  )
}
