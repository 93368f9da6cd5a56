import { ZestyEnergyRequest } from '#business/api/task/ZestyEnergyRequest.ts'
import type { ZestyEnergyGet } from '#business/bean/shop/ZestyEnergyGet.ts'
import { ZestyEnergyInfo } from '#business/bean/shop/ZestyEnergyInfo.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { ChangeNotifier, serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { TaskAudio } from '../TaskAudio.ts'
import { tellClaimFailure } from '../tellClaimFailure.ts'

/** Ready, grown away, being asked for, or just collected and showing what it gave. */
export type CoinState = 'available' | 'noAvailable' | 'request' | 'response'

export interface CoinInfo {
  state: CoinState
  /** What it gave. */
  energy: number | null
}

const tag = 'HomePageModelCoin'
const gainTime = 1000
/** So many bubbles float over the water. */
const room = 5
/** A server whose next bubble lies in the past is not asked without a pause. */
const shortestWait = 5000
const longestWait = 86_400_000

/** The energy bubbles of one task page: the server says how many there are and when the next one is ready. */
export class HomePageModelCoin extends ChangeNotifier {
  energyInfo: ZestyEnergyInfo | null = null
  coins: readonly CoinInfo[] = []
  #restoreTime = 0
  /** Nobody sees the bubbles: they load when the fan is back. */
  #isCovered = false

  /** False when the request failed; true after 5 seconds at the latest. */
  readonly loadingCoinInfo = AsyncLimitCall.wrap(() => this.#load(), true)
  /** One at a time; taps on other bubbles meanwhile do nothing. */
  readonly #collect = AsyncLimitCall.wrap2((slot: number) => this.#requestEnergy(slot), undefined)

  /** Starts to collect a bubble, or answers why it can't be. */
  getZestyEnergyAndError(slot: number): string | null {
    if (this.coins[slot]?.state !== 'available') return K.homePageCantClickCoin
    void this.#collect(slot)
    return null
  }

  /** Loads again when the next bubble is ready. */
  #startRestoreTimer(): void {
    this.#stopRestoreTimer()
    if (this.isDisposed || this.#isCovered || !this.energyInfo?.noAvaiNum) return
    const now = ServerClock.now()
    const next = (this.energyInfo.nextTimeAvai ?? 0) * 1000
    this.#restoreTime = Math.min(Math.max(next, now + shortestWait), now + longestWait)
    ServerClock.ticks.addListener(this.#onTick)
  }

  #stopRestoreTimer(): void {
    ServerClock.ticks.removeListener(this.#onTick)
  }

  setCovered(isCovered: boolean): void {
    this.#isCovered = isCovered
    if (isCovered) this.#stopRestoreTimer()
    else this.#startRestoreTimer()
  }

  override dispose(): void {
    this.#stopRestoreTimer()
    super.dispose()
  }

  readonly #onTick = () => {
    if (ServerClock.now() < this.#restoreTime) return
    this.#stopRestoreTimer()
    void this.loadingCoinInfo()
  }

  async #load(): Promise<boolean> {
    const result = await ZestyEnergyRequest.zestyInfo()
    if (result.failed || result.data === null) {
      LogUtil.error({ tag, msg: `loadingCoinInfo(), errorMsg:${result.errMsg}` })
      // Who has closed the login would see it again every few seconds.
      if (!result.isLoginClosed) this.#startRestoreTimer()
      return false
    }
    const { avaiNum, noAvaiNum } = result.data
    const ready = avaiNum ?? 0
    this.coins = Array.from({ length: Math.min(ready + (noAvaiNum ?? 0), room) }, (_, slot) => ({
      state: slot < ready ? 'available' : 'noAvailable',
      energy: null,
    }))
    this.#take(result.data)
    return true
  }

  async #requestEnergy(slot: number): Promise<void> {
    this.#turn(slot, 'available', 'request')
    const result = await ZestyEnergyRequest.getReward(1)
    if (result.failed || result.data === null) {
      LogUtil.error({ tag, msg: `requestZestyEnergy(), 获取澄悦能量失败:${result.errMsg}` })
      this.#turn(slot, 'request', 'available')
      tellClaimFailure(result)
      return
    }
    serviceLocator.get(UserModel).tryRefreshMyBalance()
    ReportHolder.homePage().setNormalAction('4')
    this.#showGain(slot, result.data)
    if (result.data.avaiNum !== null) this.#take(result.data)
  }

  #showGain(slot: number, { list }: ZestyEnergyGet): void {
    const energy = list?.[0]?.balance ?? null
    if (energy === null || !Number.isInteger(energy)) {
      this.#turn(slot, null, 'noAvailable')
      return
    }
    this.#turn(slot, null, 'response', energy)
    if (this.isDisposed) return
    TaskAudio.playAudio()
    setTimeout(() => this.#turn(slot, 'response', 'noAvailable'), gainTime)
  }

  /** The bubbles themselves stay as they are. */
  #take({ avaiNum, noAvaiNum, timeStamp, nextTimeAvai }: ZestyEnergyInfo): void {
    ServerClock.set(timeStamp)
    this.energyInfo = new ZestyEnergyInfo({ avaiNum, noAvaiNum, timeStamp, nextTimeAvai })
    this.notifyListeners()
    this.#startRestoreTimer()
  }

  /** Only from the expected state: a load may have renewed the bubbles meanwhile. */
  #turn(slot: number, from: CoinState | null, to: CoinState, energy: number | null = null): void {
    const coin = this.coins[slot]
    if (!coin || (from !== null && coin.state !== from)) return
    this.coins = this.coins.with(slot, { state: to, energy: energy ?? coin.energy })
    this.notifyListeners()
  }
}
