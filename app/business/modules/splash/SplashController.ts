/*
 * Finds the ad for a start among those stored on the phone. Both public methods read the list
 * through one private loader, which keeps it for the run. Initializing registers the parser for
 * new deliveries and prepares the stored videos ahead of their display, while choosing builds a
 * single splash and returns it again on later calls.
 */
import type { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { PrismManager } from '#prism'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { chooseSplash } from './ad/chooseSplash.ts'
import type { Splash } from './ad/Splash.tsx'
import { SplashLocalSettings } from './ad/SplashLocalSettings.ts'
import { SplashPrismParse } from './ad/SplashPrismParse.ts'

const imageAd = 1
const videoAd = 2

/** Most starts show no ad, and do without these scripts. */
const kinds: Record<number, () => Promise<new (config: SplashConfig) => Splash>> = {
  [imageAd]: async () => (await import('./ad/ImageSplash.tsx')).ImageSplash,
  [videoAd]: async () => (await import('./ad/VideoSplash.tsx')).VideoSplash,
}

/** Chooses the ad of a start, from what earlier starts were delivered. */
export class SplashController {
  static readonly instance = new SplashController()

  #ads: readonly SplashConfig[] | null = null
  #splash: Splash | null = null

  async initialize(): Promise<void> {
    PrismManager.registerParse(new SplashPrismParse())
    ScreenUtil.init()
    const videos = (await this.#load()).filter(({ contentType }) => contentType === videoAd)
    if (videos.length === 0) return
    const { VideoSplash } = await import('./ad/VideoSplash.tsx')
    // Not awaited, so a slow video does not hold up the start.
    for (const ad of videos) void VideoSplash.prepare(ad)
  }

  /** Once chosen, an ad stays for the whole run. */
  async getSplash(): Promise<Splash | null> {
    // Asked anew on each call, so a switch turned off hides even an ad that was already chosen.
    const isOn = await SplashLocalSettings.isSplashEnable()
    LogUtil.info({ tag: 'Splash', msg: `--- splash switch ${isOn} --` })
    if (!isOn) return null
    if (!this.#splash) {
      const ad = await chooseSplash(await this.#load())
      // Without an ad the key is 0, which has no entry; an unknown content type finds none either,
      // and the answer stays null.
      const load = kinds[ad?.contentType ?? 0]
      if (ad && load) this.#splash = new (await load())(ad)
    }
    return this.#splash
  }

  async #load(): Promise<readonly SplashConfig[]> {
    // A list once read is kept, so a later delivery does not change this run. Null is not kept,
    // and the next call reads again.
    this.#ads ??= await SplashLocalSettings.readSplashConfig()
    return this.#ads ?? []
  }
}
