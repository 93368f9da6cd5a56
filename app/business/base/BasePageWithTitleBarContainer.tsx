import type { ReactNode } from 'react'
import { Picture } from '#common/ui/Picture.tsx'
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
  return (
    <div className={styles.page}>
      <header className={styles.bar} style={{ paddingTop: ScreenUtil.statusBarHeight }}>
        <h1 className={styles.title}>{title}</h1>
        <button
          type="button"
          className={styles.back}
          aria-label="返回"
          onClick={() => {
            onBack?.()
            rootNavigator.pop()
          }}
        >
          <Picture name="icon_back" width={10} height={18} />
        </button>
      </header>
      <div className={styles.body}>{children}</div>
    </div>
  )
}
