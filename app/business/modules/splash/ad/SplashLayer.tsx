import type { ReactNode } from 'react'
import { type ChangeNotifier, useNotifier } from '#platform'
import styles from './SplashLayer.module.css'

interface Splash extends ChangeNotifier {
  isVisible: boolean
  /** In the skip button; null until the time runs. */
  secondsLeft: number | null
  buildSplashContent(): ReactNode
  onClickNextButton(): void
}

/** The ad over the launch page, with the button that skips it. */
export function SplashLayer({ splash }: { splash: Splash }) {
  const { isVisible, secondsLeft } = useNotifier(splash)
  if (!isVisible) return null
  return (
    <div className={styles.layer}>
      {splash.buildSplashContent()}
      {secondsLeft !== null && (
        <button type="button" className={styles.skip} onClick={() => splash.onClickNextButton()}>
          跳过 {secondsLeft}
        </button>
      )}
    </div>
  )
}
