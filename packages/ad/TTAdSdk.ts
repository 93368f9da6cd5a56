import { hostPort, isJsonObject } from '#platform'

const main = 'com.vendra.ad/main'
const callback = 'com.vendra.ad/callback'

/** Gets the position of the call that it was given to. */
export type AdCallback = (pos: number) => void

type LoadEvent = 'onStart' | 'onRewardVideoCached' | 'onRewardVideoAdLoad' | 'onError'
type ShowEvent =
  | 'onStart'
  | 'onAdShow'
  | 'onAdVideoBarClick'
  | 'onAdClose'
  | 'onVideoComplete'
  | 'onVideoError'
  | 'onRewardVerify'
  | 'onSkippedVideo'
type Callbacks<Event extends string> = { [Name in Event]?: AdCallback }

let stopListening = () => {}

/** The phone's kit for rewarded video ads. Its events reach the latest load or show alone. */
export class TTAdSdk {
  static initialize(
    appId: string,
    appName: string,
    /** The maker's slot id of each position. */
    codeMap: Readonly<Record<number, string>>,
    { isDebug = false, isMultiPro = false } = {},
  ): Promise<boolean> {
    return call('initialize', { appId, appName, codeMap, isDebug, isMultiPro })
  }

  /** True when an ad is ready. */
  static loadRewardAd(pos: number, callbacks: Callbacks<LoadEvent> = {}): Promise<boolean> {
    listen(pos, callbacks)
    return call('loadRewardAd', { pos })
  }

  /** True when an ad is on screen. */
  static showRewardAd(pos: number, callbacks: Callbacks<ShowEvent> = {}): Promise<boolean> {
    listen(pos, callbacks)
    return call('showRewardAd', { pos })
  }

  /** Shows an ad, and loads one first when none is ready; that one is shown only if it is still wanted. */
  static async showRewardAdAutoLoad(
    pos: number,
    show: Callbacks<ShowEvent>,
    load: Callbacks<LoadEvent>,
    isWanted = () => true,
  ): Promise<boolean> {
    if (await TTAdSdk.showRewardAd(pos, show)) return true
    return (await TTAdSdk.loadRewardAd(pos, load)) && isWanted() && TTAdSdk.showRewardAd(pos, show)
  }
}

async function call(method: string, args: unknown): Promise<boolean> {
  return (await hostPort().invoke(main, method, args)) === true
}

function listen(pos: number, callbacks: Callbacks<string>): void {
  stopListening()
  stopListening = hostPort().listen(callback, { pos }, (event) => {
    const name = isJsonObject(event) ? event.name : null
    if (typeof name === 'string' && Object.hasOwn(callbacks, name)) callbacks[name]?.(pos)
  })
}
