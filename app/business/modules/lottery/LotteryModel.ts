import { LotteryRequest } from '#business/api/lottery/LotteryRequest.ts'
import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import type { LotteryDrawBean } from '#business/bean/lottery/LotteryDrawBean.ts'
import type { LotteryInfoBean } from '#business/bean/lottery/LotteryInfoBean.ts'
import { WelfareExchangeBean } from '#business/bean/welfare/WelfareExchangeBean.ts'
import type { WelfareListBean } from '#business/bean/welfare/WelfareListBean.ts'
import { purseIn, spend } from '#business/model/spend.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { WelfarePageReport } from '#business/report/welfare/WelfarePageReport.ts'
import { WelfareProcessReport } from '#business/report/welfare/WelfareProcessReport.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { rememberFan } from '#common/login/rememberFan.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { Login } from '#login'
import { type EntryHandle, type Life, serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { type EasyEvent, EasyEvents } from '#system/utils/EasyEvents.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { NetWorkUtils } from '#system/utils/NetWorkUtils.ts'
import { playSound } from '#system/utils/playSound.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { whenBack } from '#system/utils/whenBack.ts'
import { GuideManager } from '../guide/GuideManager.ts'
import { ZestyEnergyGuide } from '../guide/ZestyEnergyGuide.tsx'
import { WelfareExchangeFailedDialog } from '../welfare/dialogs/WelfareExchangeFailedDialog.tsx'
import { WelfareExchangeSucceedDialog } from '../welfare/dialogs/WelfareExchangeSucceedDialog.tsx'
import { LotteryExchangeEnergyDialog } from './dialogs/LotteryExchangeEnergyDialog.tsx'
import { LotteryFreeOnceChanceDialog } from './dialogs/LotteryFreeOnceChanceDialog.tsx'
import { LotteryManualDialog } from './dialogs/LotteryManualDialog.tsx'
import { LotteryRewardDialog } from './dialogs/LotteryRewardDialog.tsx'
import { SlotMachine } from './machine/SlotMachine.ts'
import { takeFreeTip } from './takeFreeTip.ts'

const outcome = { noEnergy: 1, noAccount: 2, toy: 3, noNetwork: 4, enoughToday: 5, other: 6 }
const noEnergyCode = 801
const enoughTodayCode = 100001

/** All that are open, the newest last: it alone shows what an exchange has brought. */
const openLotteries: LotteryModel[] = []

/** Draws the blind boxes, and shows one by one what they and the exchanges bring. */
export class LotteryModel {
  readonly info = new Answer(LotteryRequest.info)
  readonly welfares = new Answer<WelfareListBean>(loadWelfares)
  readonly machine: SlotMachine
  readonly #life: Life
  #isDrawing = false
  #dialogs = 0

  constructor(life: Life) {
    this.#life = life
    this.machine = new SlotMachine(() => !life.covered && this.#dialogs === 0)
  }

  start(): void {
    openLotteries.push(this)
    this.#life.onEnd(EasyEvents.register('stateChanged', { valueListener: this.#onExchange }))
    this.#life.onEnd(EasyEvents.register('forceRefreshLotteryRequest', { voidListener: this.#refresh }))
    this.#life.onEnd(Login.fanChange.addListener(this.#onFanChange))
    // The fan may have opened the free box in another lottery, or gone away before a tip came.
    whenBack(this.#life, this.#refresh)
    WelfarePageReport.reportEx(1)
    this.machine.start()
    this.#refresh()
  }

  dispose(): void {
    openLotteries.splice(openLotteries.indexOf(this), 1)
    this.machine.dispose()
    this.info.dispose()
    this.welfares.dispose()
  }

  get hasFreeBox(): boolean {
    return (this.info.data?.freeRemain ?? 0) > 0
  }

  /** What the page says that the next box costs. */
  get price(): number {
    return this.hasFreeBox ? 0 : (this.info.data?.price ?? 0)
  }

  readonly unlock = () => {
    if (!this.machine.unlock()) return
    WelfarePageReport.reportEx(this.hasFreeBox ? 2 : 3)
    playSound('lottery_click_button')
    playSound('lottery_unlock_slotmachine')
  }

  /** One box at a time, from the tap until the fan knows what came of it. */
  async tapBox(box: number): Promise<void> {
    if (this.machine.lock !== 'open') return
    WelfareProcessReport.reportEx(1)
    if (this.#isDrawing || this.#dialogs > 0) return
    this.#isDrawing = true
    this.machine.setBox(box, 'opening')
    try {
      if (await this.#mayDraw()) await this.#draw()
      // The second half of a double tap must not open the next box, whose price nobody has read yet.
      await FutureUtil.wait(300)
    } finally {
      this.#isDrawing = false
      this.machine.setBox(box, 'still')
    }
  }

  showRules(): void {
    WelfarePageReport.reportEx(4)
    this.#show(LotteryManualDialog.show())
  }

  async #mayDraw(): Promise<boolean> {
    const seen = this.price
    const isStillHere = rememberFan()
    if (!(await NetWorkUtils.isNetActivity())) {
      KToast.show(K.lottery_network_error_tip)
      WelfareProcessReport.reportEx(2, { result: outcome.noNetwork })
      return false
    }
    const status = await LotteryRequest.statusDraw()
    if (status.failed || status.data === null) {
      tellFailure(status)
      return false
    }
    let isKnown = this.hasFreeBox
    if (status.data.status === 2 && !LoginHelper.isAccountLogin) {
      WelfareProcessReport.reportEx(2, { result: outcome.noAccount })
      if (!(await this.#logIn())) return false
      // Another fan has other chances.
      isKnown = false
    }
    // A new day may have begun, with a free box. The page may ask too, and then only the newest answer counts.
    while (!isKnown) {
      if (!(await this.#loadInfo())) return false
      isKnown = !this.info.isLoading && !this.info.hasFailed
    }
    // Nobody pays more than they have seen: it may have come late, or the guest had a free box and the account has none.
    return isStillHere() && this.info.data !== null && this.price <= seen
  }

  #logIn(): Promise<boolean> {
    const title = this.hasFreeBox ? '登录后即可获取免费机会' : '登录后即可购买抽取机会'
    return new Promise((callback) => {
      if (!LoginHelper.showLoginUI({ title, source: 6, callback })) callback(false)
    })
  }

  async #draw(): Promise<void> {
    // Nobody would see what it costs.
    if (this.#life.ended) return
    const isFree = this.hasFreeBox
    const { data: info } = this.info
    playSound('lottery_click_slotbox')
    const purse = isFree
      ? purseIn(this.info, ({ freeRemain }) => freeRemain)
      : serviceLocator.get(UserModel).purse('energy')
    const result = await spend(purse, isFree ? 1 : this.price, () => LotteryRequest.draw(isFree ? 0 : 1))
    if (!this.#life.ended) playSound('lottery_slotbox_open')
    if (result.failed) return this.#onRefused(result)
    if (isFree && info) this.#countFreeBox(info)
    this.#onOpened(result.data, isFree)
  }

  /** Without a toy where the answer was lost. */
  #onOpened(toy: LotteryDrawBean | null, isFree: boolean): void {
    if (!isFree) serviceLocator.get(UserModel).tryRefreshMyBalance()
    WelfareProcessReport.reportEx(2, {
      result: outcome.toy,
      ...(toy && { doll_id: String(toy.id), doll_name: toy.name, doll_series: toy.toySeries }),
    })
    EasyEvents.notify({ name: 'lotteryOnce', payload: isFree })
    if (toy === null) {
      KToast.show('盲盒已打开，萌徒已放入“已拥有”')
      void this.welfares.load()
      return
    }
    if (this.#life.ended) {
      KToast.show(`恭喜你抽到「${toy.name}」，已放入“已拥有”`)
      return
    }
    const dialog = LotteryRewardDialog.show(toy)
    this.#show(dialog)
    // The rewards count the toys; behind the dialog nobody sees it, and its pictures should move smoothly.
    void dialog.closed.then(() => this.welfares.load())
  }

  #onRefused(result: HttpResult<unknown>): void {
    const { code } = result
    if (code === enoughTodayCode) {
      WelfareProcessReport.reportEx(2, { result: outcome.enoughToday })
      KToast.show('今日购买次数已达上限，明天再来吧')
    } else if (code === noEnergyCode) {
      KToast.show('澄悦能量不足，获得更多澄悦能量再来吧')
      WelfareProcessReport.reportEx(2, { result: outcome.noEnergy })
      if (!this.#life.ended) void GuideManager.getInstance().getGuide(ZestyEnergyGuide).show({ source: 4 })
    } else {
      WelfareProcessReport.reportEx(2, { result: outcome.other })
      tellFailure(result, {}, '网络开小差了，请稍后重试')
      serviceLocator.get(UserModel).tryRefreshMyBalance()
      void this.info.load()
      void this.welfares.load()
    }
  }

  /** In the answer that promised it: a newer one has it from the server, or is another fan's. */
  #countFreeBox(info: LotteryInfoBean): void {
    info.freeRemain = Math.max((info.freeRemain ?? 0) - 1, 0)
    this.info.notifyListeners()
  }

  async #loadInfo(): Promise<boolean> {
    const loaded = await this.info.load()
    if (!loaded && !this.#life.ended) KToast.show(K.lottery_network_error_tip)
    return loaded && !this.#life.ended
  }

  readonly #refresh = () => {
    void this.#loadInfo().then(() => this.#tellOfFreeBox())
    void this.welfares.load()
  }

  /** Nothing that the fan before had may stay on the sign, or be exchanged unseen. */
  readonly #onFanChange = () => {
    this.info.data = null
    this.welfares.data = null
    if (Login.isLogined) this.#refresh()
  }

  async #tellOfFreeBox(): Promise<void> {
    if (!this.hasFreeBox || this.#isDrawing || this.#life.covered || this.#life.ended) return
    const look = await takeFreeTip()
    if (look !== null) this.#show(LotteryFreeOnceChanceDialog.show(look))
  }

  readonly #onExchange = ({ value, payload }: EasyEvent<object>) => {
    if (openLotteries.at(-1) !== this) return
    if (value === 5) this.#show(WelfareExchangeFailedDialog.show())
    if (!(payload instanceof WelfareExchangeBean) || payload.welfare === null) return
    const { welfare, cdk, qq } = payload
    if (value === 4) this.#show(LotteryExchangeEnergyDialog.show(welfare.tagNum ?? 0, welfare))
    if (value === 6) {
      const { id, name, cover } = welfare
      this.#show(WelfareExchangeSucceedDialog.show({ id, name, cover, cdk, qq }))
    }
  }

  /** The machine rests behind a dialog. */
  #show(dialog: EntryHandle): void {
    this.#dialogs++
    void dialog.closed.then(() => this.#dialogs--)
  }
}

async function loadWelfares(): Promise<HttpResult<WelfareListBean>> {
  const result = await WelfareRequest.list()
  ServerClock.set(result.data?.timeStamp ?? null)
  return result
}
