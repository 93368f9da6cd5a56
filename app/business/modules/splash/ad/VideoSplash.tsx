import type { ReactNode } from 'react'
import type { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { CacheType, VideoCacheManager } from '#common/ui/video/cache/VideoCacheManager.ts'
import { Life } from '#platform'
import { DisplayMode, PlayMode } from '../../video/PlayMode.ts'
import { Splash } from './Splash.tsx'
import styles from './SplashLayer.module.css'

/** A video that isn't ready by then keeps nobody waiting. */
const longestWait = 5000
const cacheType = CacheType.permanent

/** A muted video. It is shown only when it lies on the phone already. */
export class VideoSplash extends Splash {
  readonly #life = new Life()
  #player: ReactNode = null

  /** The video's path on the phone. Null when it isn't there; then it is fetched for a later start. */
  static async prepare(config: SplashConfig): Promise<string | null> {
    const url = Splash.getUrlByScreenRatio(config)
    const path = await VideoCacheManager.instance.getCacheFile(url, { cacheType })
    if (path !== url) return path
    VideoCacheManager.instance.cache(url, { cacheType }).catch(() => {})
    return null
  }

  override async load(): Promise<boolean> {
    const path = await VideoSplash.prepare(this.config)
    if (path === null) return false
    const { VideoDetailPage } = await import('../../video/VideoDetailPage.tsx')
    const { extraUrl } = this.config
    const url = Splash.getUrlByScreenRatio(this.config)
    const video = new VideoItemBean({
      videoId: '0',
      mp4Path: url,
      m3u8Path: url,
      jpg: extraUrl,
      gif: extraUrl,
    })
    this.#player = VideoDetailPage.open(
      {
        entities: [video],
        position: 0,
        mode: PlayMode.NoCover,
        displayMode: DisplayMode.Covered,
        isCanScrollPage: false,
        isNeedSilence: true,
        sourceOf: () => ({ kind: 'file', path }),
        videoListener: { onPrepared: () => this.#onPrepared() },
      },
      this.#life,
    )
    return true
  }

  protected override onVisible(): void {
    this.endAfter(longestWait)
  }

  /** Until the video is ready the launch page shows through. */
  override buildSplashContent() {
    const isReady = this.secondsLeft !== null
    return (
      <div
        className={`${styles.content} ${isReady ? styles.ready : styles.waiting}`}
        onClickCapture={() => this.onClickOtherArea()}
      >
        {this.#player}
      </div>
    )
  }

  override dispose(): void {
    this.#life.end()
    super.dispose()
  }

  #onPrepared(): void {
    if (this.secondsLeft !== null) return
    this.stopTimers()
    this.delayDismiss()
  }
}
