import type { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { PrismManager } from '#prism'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { chooseSplash } from './ad/chooseSplash.ts'
import { ImageSplash } from './ad/ImageSplash.tsx'
import type { Splash } from './ad/Splash.tsx'
import { SplashLocalSettings } from './ad/SplashLocalSettings.ts'
import { SplashPrismParse } from './ad/SplashPrismParse.ts'
import { VideoSplash } from './ad/VideoSplash.tsx'

const kinds: Record<number, new (config: SplashConfig) => Splash> = { 1: ImageSplash, 2: VideoSplash }

/** Chooses the ad of a start, from what earlier starts were delivered. */
export class SplashController {
  static readonly instance = new SplashController()

  #ads: readonly SplashConfig[] | null = null
  #splash: Splash | null = null

  async initialize(): Promise<void> {
    PrismManager.registerParse(new SplashPrismParse())
    ScreenUtil.init()
    for (const ad of await this.#load()) if (ad.contentType === 2) void VideoSplash.prepare(ad)
  }

  /** Once chosen, an ad stays for the whole run. */
  async getSplash(): Promise<Splash | null> {
    const isOn = await SplashLocalSettings.isSplashEnable()
    LogUtil.info({ tag: 'Splash', msg: `--- splash switch ${isOn} --` })
    if (!isOn) return null
    if (!this.#splash) {
      const ad = await chooseSplash(await this.#load())
      const Kind = kinds[ad?.contentType ?? 0]
      if (ad && Kind) this.#splash = new Kind(ad)
    }
    return this.#splash
  }

  async #load(): Promise<readonly SplashConfig[]> {
    this.#ads ??= await SplashLocalSettings.readSplashConfig()
    return this.#ads ?? []
  }
}
