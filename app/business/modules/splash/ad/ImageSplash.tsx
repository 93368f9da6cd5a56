/*
 * Shows a picture ad as one large button, so that a tap anywhere on it counts. The delay until its
 * dismissal starts once it is visible, and an ad without an address does not load.
 */
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Splash } from './Splash.tsx'
import styles from './SplashLayer.module.css'

export class ImageSplash extends Splash {
  readonly #url = Splash.getUrlByScreenRatio(this.config)

  override async load(): Promise<boolean> {
    return this.#url !== ''
  }

  protected override onVisible(): void {
    this.delayDismiss()
  }

  override buildSplashContent() {
    return (
      <button
        type="button"
        className={styles.content}
        aria-label="广告"
        onClick={() => this.onClickOtherArea()}
      >
        <ImageExt url={this.#url} width="100%" height="100%" />
      </button>
    )
  }
}
