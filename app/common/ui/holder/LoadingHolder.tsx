import { Picture } from '../Picture.tsx'
import styles from './holder.module.css'

export class LoadingHolder {
  /** Stands in place of a picture that loads or can't be shown. */
  static makeDefault({ width = 100, height = 100 } = {}) {
    return (
      <div className={styles.picture}>
        <Picture
          name="common_image_loading_ic"
          width={width}
          height={height}
          style={{ objectFit: 'cover' }}
        />
      </div>
    )
  }
}
