import type { ReactNode } from 'react'
import type { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { ChangeNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { SplashLayer } from './SplashLayer.tsx'
import { SplashLocalSettings } from './SplashLocalSettings.ts'

/** An ad that covers the launch page until its time is over, or the fan skips or follows it. */
export abstract class Splash extends ChangeNotifier {
  readonly config: SplashConfig
  isVisible = false
  secondsLeft: number | null = null
  #onEnd: (() => void) | null = null
  readonly #timers: ReturnType<typeof setTimeout>[] = []

  constructor(config: SplashConfig) {
    super()
    this.config = config
  }

  /** The address of an ad's picture or video for this screen. */
  static getUrlByScreenRatio(config: SplashConfig): string {
    const ratio = ScreenUtil.height / ScreenUtil.width
    const { contentResourceUrl, contentResourceUrl1, contentResourceUrl2 } = config
    const url = ratio <= 1.78 ? contentResourceUrl : ratio > 1.99 ? contentResourceUrl2 : contentResourceUrl1
    return url ?? ''
  }

  /** Whether the content can be shown now. */
  abstract load(): Promise<boolean>
  abstract buildSplashContent(): ReactNode
  /** The ad has become visible, and has to end some time. */
  protected abstract onVisible(): void

  /**
   * Whether the ad is now on screen; `onEnd` then runs once, when its display ends. The very first attempt on a
   * phone shows nothing.
   */
  async show(onEnd: () => void): Promise<boolean> {
    if (await SplashLocalSettings.isFirstShow()) {
      await SplashLocalSettings.writeFirstShow(false)
      return false
    }
    if (!(await this.load())) return false
    this.#onEnd = onEnd
    this.isVisible = true
    this.onVisible()
    this.notifyListeners()
    const { id } = this.config
    await SplashLocalSettings.writeLocalPrefCount(id, (await SplashLocalSettings.readLocalPrefCount(id)) + 1)
    return true
  }

  build(): ReactNode {
    return <SplashLayer splash={this} />
  }

  onClickNextButton(): void {
    this.end()
  }

  onClickOtherArea(): void {
    const { jumpType, jumpURL } = this.config
    log(`--- jump url = ${jumpURL}`)
    if (!jumpURL || !this.#onEnd) return
    if (jumpType === 1) RouteManager.instance.jumpByUrl(jumpURL, { isDelay: true })
    this.end()
  }

  /** Counts down the ad's own time, and ends it then. */
  protected delayDismiss(): void {
    const { autoCloseTime } = this.config
    const time = autoCloseTime !== null && autoCloseTime > 0 && autoCloseTime <= 10_000 ? autoCloseTime : 3000
    log(`--- delayDismissTime = ${time}`)
    this.endAfter(time)
    const seconds = Math.floor(time / 1000)
    this.#count(seconds)
    for (let passed = 1; passed * 1000 < time; passed++) {
      this.#timers.push(setTimeout(() => this.#count(seconds - passed), passed * 1000))
    }
  }

  protected endAfter(time: number): void {
    this.#timers.push(setTimeout(() => this.end(), time))
  }

  /** The ad stays until the page below it leaves. */
  protected end(): void {
    const onEnd = this.#onEnd
    if (!onEnd) return
    log('--- jump home ---')
    this.#onEnd = null
    this.stopTimers()
    onEnd()
  }

  override dispose(): void {
    this.stopTimers()
    super.dispose()
  }

  protected stopTimers(): void {
    for (const timer of this.#timers.splice(0)) clearTimeout(timer)
  }

  #count(seconds: number): void {
    this.secondsLeft = seconds
    this.notifyListeners()
  }
}

const log = (msg: string) => LogUtil.info({ tag: 'Splash', msg })
