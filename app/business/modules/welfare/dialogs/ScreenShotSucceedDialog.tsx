import { rootNavigator } from '#platform'
import styles from './ScreenShotSucceedDialog.module.css'

/** The saved picture looks in from the left for a moment. */
export class ScreenShotSucceedDialog {
  static show(picture: Blob): void {
    const url = URL.createObjectURL(picture)
    const leave = () => {
      remove()
      URL.revokeObjectURL(url)
    }
    const remove = rootNavigator.showAbove(() => (
      <img src={url} alt="已保存的图片" className={styles.picture} onAnimationEnd={leave} />
    ))
  }
}
