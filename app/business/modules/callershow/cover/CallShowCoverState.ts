/*
 * Handles the taps on a caller show's cover: setting it on the phone, removing it, collecting it
 * and going back. Setting checks the video's unlock data, runs the unlocking flow if the show
 * isn't owned, and then hands the video to the phone. Setting and removing share one guard,
 * `#alone`, so that they don't overlap. Each tap is reported before its work begins, and the
 * outcome of a setting is reported, shown to the fan and then announced as an event.
 */
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import { Status } from '#business/bean/callershow/BusinessInfo.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { CallShowMgrProxy } from '#business/model/callershow/CallShowMgrProxy.ts'
import { CallShowDetailReport } from '#business/report/callershow/CallShowDetailReport.ts'
import { CallShowSettingProcessReport } from '#business/report/callershow/CallShowSettingProcessReport.ts'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { PermissionScene } from '#common/permission/PermissionScene.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { CustomDialogPro } from '#common/ui/dialog/question/CustomDialogPro.tsx'
import { SuccessDialog } from '#common/ui/dialog/question/SuccessDialog.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { unlock } from '../../unlock/unlock.tsx'
import { PausedCoverState } from '../../video/covers/PausedCoverState.ts'
import { setOnPhone } from '../callShowLook.ts'
import { unlockableCallShow } from '../unlockableCallShow.tsx'

const tag = 'CallShowPlayerCover'
/** How usage rows call the openers, the ways to unlock, and whether a show is owned. */
const sources: Record<number, number> = { 6: 1, 7: 2, 8: 3 }
/**
 * Kinds that are not listed here are reported as 0.
 */
const types: Partial<Record<UnlockType, number>> = {
  [UnlockType.Free]: 1,
  [UnlockType.Ad]: 2,
  [UnlockType.Energy]: 3,
  [UnlockType.Coin]: 4,
}
const states: Partial<Record<Status, number>> = { [Status.Owned]: 1, [Status.NoOwned]: 2 }
const done = 1
const noPermission = -2
/** The phone raised an error in place of an answer. */
const broken = 0

/** Sets a caller show, after unlocking it where need be, or removes it from the phone: one step at a time. */
export class CallShowCoverState extends PausedCoverState {
  /** The permission questions leave time for a second tap. */
  readonly #alone = AsyncLimitCall.wrap2((step: () => Promise<void>) => step(), undefined)
  /** The phone fetches a whole video: nobody has to wait for it. */
  readonly #setting = new LoadingWidget({ onCancel: () => {} })

  get isLocalShow(): boolean {
    return this.player.itemBean.tagId === setOnPhone
  }

  protected override onEnter(): void {
    super.onEnter()
    this.#report(1)
  }

  onClickSet(): void {
    this.#report(4)
    void this.setCallShow()
  }

  setCallShow(): Promise<void> {
    // Stands outside `#alone`, so that a tap during a running step still brings back a loading
    // sign that was dismissed.
    this.#setting.showAgain()
    // The video is taken when the step begins and handed on, so the whole step stays with it even
    // if the pager moves.
    return this.#alone(() => this.#unlockAndSet(this.player.itemBean))
  }

  remove(): Promise<void> {
    // Counted outside the guard, so even a tap that starts no new step gets its row.
    this.#report(7)
    return this.#alone(() => this.#remove())
  }

  override onClickCollect(): Promise<void> {
    // Has to come before the call to `super`, while `isCollected` still tells the state before the
    // tap: 6 for a show already collected, 5 for one that isn't.
    this.#report(this.isCollected ? 6 : 5)
    return super.onClickCollect()
  }

  override onClickBack(): void {
    this.#report(9)
    super.onClickBack()
  }

  async #unlockAndSet(video: VideoItemBean): Promise<void> {
    const type = video.businessInfo?.unlockType ?? null
    const status = video.businessInfo?.status
    // A video without `businessInfo` ends here too, as its type is then null.
    if (type === null || type === UnlockType.Unknown || status === Status.Unknown) {
      LogUtil.log({ tag, msg: `setCallShow: 不能处理 type ${type}, status ${status}` })
      return
    }
    if (status === Status.NoOwned) {
      LogUtil.log({ tag, msg: 'setCallShow: 需要解锁该视频' })
      const unlocked = await unlock(unlockableCallShow(video, this.player.controlModel.entities ?? []))
      // Three ways out: "locked" ends without a row, any other result is reported as 4, and only
      // true goes on to the setting.
      if (unlocked === 'locked') return
      CallShowSettingProcessReport.reportEx(4)
      if (unlocked !== true) return
    }
    await this.#set(video)
  }

  async #set({ name, mp4Path, videoId, gif, jpg, m3u8Path }: VideoItemBean): Promise<void> {
    CallShowSettingProcessReport.reportEx(1)
    // An empty `gif` gives way to `jpg` as well, which `??` would not do.
    const show = { coverUrl: gif || jpg, m3u8Url: m3u8Path }
    // An error becomes the answer 0, so that a raised error and a refusal take the same path
    // below.
    const work = CallShowMgrProxy.setCallerShow(name, mp4Path, videoId, show).catch((error: unknown) => {
      LogUtil.error({ tag, msg: `setCallerShow(), ${error}` })
      return broken
    })
    const answer = await this.#setting.during(work)
    // Not awaited, because looking up the permissions should not hold back the dialog.
    void reportResult(answer)
    if (answer === done) {
      await SuccessDialog.show({
        title: '设置成功',
        picture: 'img_duredorapng_callshow',
        hint: '保持APP在后台活跃\n明星来电才会正常显示哦~',
      }).closed
    } else {
      await tellFileFailure('设置失败!')
    }
    // Sent after success and failure alike, once the message above has been waited for; the
    // payload tells which it was.
    EasyEvents.notify({ name: 'add_call_show_setting', payload: answer === done })
  }

  async #remove(): Promise<void> {
    const isAgreed = await CustomDialogPro.show({
      content: '移除当前来电秀？',
      positiveBtn: { text: '确认', onClickBtn: (dialog) => dialog.close(true) },
      negativeBtn: { text: '取消', onClickBtn: (dialog) => dialog.close(false) },
    }).closed
    // A dialog closed without a choice counts as a refusal as long as its result is falsy.
    if (!isAgreed) return
    const { page, itemBean } = this.player
    // Both outcomes become a boolean, so a failed deletion is logged and doesn't reject the step.
    const isRemoved = await CallShowMgrProxy.deleteCallerShow(null, itemBean.videoId).then(
      () => true,
      (error: unknown) => {
        LogUtil.error({ tag, msg: `deleteCallerShow(), ${error}` })
        return false
      },
    )
    // The page may have closed while the phone was deleting. The event then carries the news that
    // `page.close(true)` would have brought.
    if (!page?.isOpen) {
      // Nobody waits for the pager's result any more.
      if (isRemoved) EasyEvents.notify({ name: 'add_call_show_setting', payload: true })
    } else if (isRemoved) {
      KToast.show('移除成功!')
      page.close(true)
      this.#report(8)
    } else {
      KToast.show('移除失败')
    }
  }

  /** The rows name the video that the pager is at. */
  #report(action: number): void {
    const { current, source } = this.player.controlModel
    const from = sources[source ?? 0] ?? 0
    // Type and state are filled in for source 6 alone, and there only on entering and on the tap
    // to set. An unowned show for coins gives type 4 and state 2 on such a tap; from source 7 both
    // are 0.
    const business = from === 1 && (action === 1 || action === 4) ? current?.businessInfo : null
    CallShowDetailReport.reportEx(action, from, {
      callShowId: current?.videoId,
      callShowTitle: current?.name,
      type: business ? (types[business.unlockType] ?? 0) : 0,
      state: business ? (states[business.status] ?? 0) : 0,
    })
  }
}

async function reportResult(answer: number): Promise<void> {
  if (answer === done) return CallShowSettingProcessReport.reportEx(2)
  // Fail type 1 is a lack of permission, 2 the answer -3, and 3 anything else, including the 0 of
  // a raised error.
  if (answer !== noPermission) {
    return CallShowSettingProcessReport.reportEx(3, { failType: answer === -3 ? 2 : 3 })
  }
  // Asked for after the refusal, so the row names the permissions that are still lacking at that
  // point.
  const missing = await PermissionManager.get().getUnAuthoritiesPermissions(PermissionScene.callShow)
  CallShowSettingProcessReport.reportEx(3, { failType: 1, permission: missing.join(',') })
}
