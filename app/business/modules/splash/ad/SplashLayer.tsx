import { useNotifier } from '#platform'
import type { Splash } from './Splash.tsx'
import styles from './SplashLayer.module.css'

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
