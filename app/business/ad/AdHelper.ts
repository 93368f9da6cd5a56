import { TTAdSdk } from '#ad'
import { RewardedAdsReport } from '#business/report/ad/RewardedAdsReport.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { settings } from '#settings'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { ChannelID, ReportHelper } from '#tellus'

type Callback = (value: number) => void

interface ShowOptions {
  scene?: AdScene
  /** The ad was watched to its end: the reward is earned. */
  onAdVideoComplete?: Callback
  /** The ad was closed early; told only to those who also ask for the end. */
  onAdNotFinish?: Callback
  onLoadStart?: Callback
  onLoadCached?: Callback
  /** No ad can be had, not even with a second try. */
  onLoadError?: Callback
  /** An ad is on screen. */
  onShown?: () => void
}

/** What an ad is shown for, as the usage rows name it. */
export const AdScene = { none: 0, alarm: 1, callShow: 2, game: 3, taskReward: 4, quizGame: 5 } as const
export type AdScene = (typeof AdScene)[keyof typeof AdScene]

/** The one placement that the app uses. */
const pos = 1
const tries = 2
const validFor = 3_000_000
/** The phone's word that a load failed may come a little after its answer. */
const errorGrace = 500

const log = (msg: string) => LogUtil.log({ tag: 'AdHelper', msg: `TAGA ${msg}` })

/** When the ad that is ready was loaded. */
let cachedAt: number | null = null
/** The show under way, until its ad is closed. A preload meanwhile would take its events away, and the reward. */
let showing: { isAsking: boolean; giveUp: () => void } | null = null

/** Rewarded video ads: keeps one ready and tells whether the fan watched to the end. */
export class AdHelper {
  static async init(): Promise<void> {
    void initialize()
    log('init')
  }

  /** Gets an ad ready, unless there is one. */
  static async loadAd(): Promise<void> {
    log('loadAd')
    if (showing) return
    if (cachedAt !== null && Date.now() - cachedAt < validFor) return log('loadAd 在有效期内')
    await load(1)
  }

  /** Whether an ad came on screen. After a no, a second try may still bring one, and its callbacks. */
  static showAd(options: ShowOptions = {}): Promise<boolean> {
    return show(1, options)
  }

  /** Whether the fan watched an ad to its end. `onLoadError` hears that there was none to be had. */
  static async showAdSimple({
    scene = AdScene.none,
    onLoadError,
  }: Pick<ShowOptions, 'scene' | 'onLoadError'> = {}): Promise<boolean> {
    let cancel = () => {}
    // Unless one is ready, the phone has to fetch it first.
    const waiting = new LoadingWidget({ text: '广告加载中...', after: 300, onCancel: () => cancel() })
    waiting.show()
    const outcome = await new Promise<'watched' | 'closed' | 'none'>((resolve) => {
      cancel = () => {
        resolve('closed')
        showing?.giveUp()
      }
      const none = () => resolve('none')
      const onAdVideoComplete = () => resolve('watched')
      const onAdNotFinish = () => resolve('closed')
      const onShown = () => waiting.close()
      show(1, { scene, onAdVideoComplete, onAdNotFinish, onLoadError: none, onShown }, none).catch((error) =>
        log(`showAdSimple ${error}`),
      )
    })
    waiting.close()
    if (outcome === 'none') onLoadError?.(1)
    return outcome === 'watched'
  }
}

async function initialize(): Promise<void> {
  const { appId, slotId } = await slot()
  await TTAdSdk.initialize(appId, '澄悦星港', { [pos]: slotId }, { isMultiPro: true })
}

async function slot(): Promise<{ appId: string; slotId: string }> {
  const { android, ios, other } = settings.ads
  if (DeviceInfo.isIOS) return ios
  if (!DeviceInfo.isAndroid) return other
  const channel = await ReportHelper.getCurrentChannelId()
  const isMakersStore = channel === ChannelID.vivo || channel === ChannelID.huawei
  return { appId: android.appId, slotId: isMakersStore ? android.makersStoreSlotId : android.slotId }
}

async function load(attempt: number): Promise<void> {
  if (attempt > tries) return log('loadAd 重试超过次数')
  await TTAdSdk.loadRewardAd(pos, {
    onStart: () => RewardedAdsReport.reportAll(1),
    onRewardVideoCached: () => {
      cachedAt = Date.now()
      void Prefs.setString('key_ad_caches', `${cachedAt},`)
      RewardedAdsReport.reportAll(2)
    },
    onError: () => {
      log('loadAd 缓存出错')
      RewardedAdsReport.reportAll(3)
      void load(attempt + 1)
    },
  })
}

/** `onNothing` runs when the show ends without an ad and without another try. */
async function show(attempt: number, options: ShowOptions, onNothing = () => {}): Promise<boolean> {
  const {
    scene = AdScene.none,
    onAdVideoComplete,
    onAdNotFinish,
    onLoadStart,
    onLoadCached,
    onLoadError,
    onShown,
  } = options
  log('showAd')
  if (attempt > tries) {
    onLoadError?.(1)
    return false
  }

  // A second tap, with the first one's ad on its way.
  if (showing?.isAsking) {
    onNothing()
    return false
  }
  showing?.giveUp()
  const current = {
    isAsking: true,
    giveUp() {
      if (showing !== current) return
      showing = null
      onNothing()
    },
  }
  showing = current
  let isCompleted = false
  try {
    const isShown = await TTAdSdk.showRewardAdAutoLoad(
      pos,
      {
        onAdShow: () => RewardedAdsReport.reportAll(4, { scene }),
        onAdVideoBarClick: () => RewardedAdsReport.reportAll(5, { scene }),
        onVideoComplete: () => {
          isCompleted = true
        },
        onAdClose: (at) => {
          showing = null
          setTimeout(() => {
            cachedAt = null
            void AdHelper.loadAd()
          }, 1000)
          if (isCompleted) onAdVideoComplete?.(at)
          else if (onAdVideoComplete) onAdNotFinish?.(0)
        },
      },
      {
        onStart: (at) => {
          onLoadStart?.(at)
          RewardedAdsReport.reportAll(1)
        },
        onRewardVideoCached: (at) => {
          onLoadCached?.(at)
          RewardedAdsReport.reportAll(2)
        },
        onError: () => {
          RewardedAdsReport.reportAll(3)
          // Given up meanwhile: an ad would now come out of nowhere.
          if (showing !== current) return onLoadError?.(1)
          showing = null
          show(attempt + 1, options, onNothing).catch((error) => {
            log(`showAd ${error}`)
            onLoadError?.(1)
          })
        },
      },
      () => showing === current,
    )
    if (isShown) onShown?.()
    else setTimeout(current.giveUp, errorGrace)
    return isShown
  } catch (error) {
    current.giveUp()
    throw error
  } finally {
    current.isAsking = false
  }
}
