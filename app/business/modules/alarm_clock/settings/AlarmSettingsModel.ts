/*
 * Carries an alarm through its settings page, from the chosen days to saving or deleting it on the
 * phone. Both actions run through one gate, so they can't overlap, and while one runs the page
 * refuses to be left, though for a limited time. Success closes the page and then sends an event
 * on which the page of own alarms reloads. A failure shows a toast and leaves the page open for
 * another try.
 */
import { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { LocalAlarmClockRepository } from '#business/model/alarm_clock/LocalAlarmClockRepository.ts'
import { lumaroo_alarm_setting } from '#business/report/alarm_clock/lumaroo_alarm_setting.ts'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { granted, PermissionScene } from '#common/permission/PermissionScene.ts'
import { LoadingWidget, longestHold } from '#common/ui/dialog/LoadingWidget.tsx'
import { CustomDialog } from '#common/ui/dialog/question/CustomDialog.ts'
import { SuccessDialog } from '#common/ui/dialog/question/SuccessDialog.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import type { EntryHandle } from '#platform'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { hadAppliedAlarm } from '../flow/hadAppliedAlarm.ts'
import { readRepeat, writeRepeat } from './repeat.ts'

/**
 * The numbers also go out with each report as source2, so changing them would change the
 * statistics.
 */
export const Purpose = { add: 1, modify: 2 } as const
export type Purpose = (typeof Purpose)[keyof typeof Purpose]

/** An alarm in the making. The phone learns of it only when the fan saves. */
export class AlarmSettingsModel {
  readonly alarm: LocalAlarmClock
  readonly purpose: Purpose
  /**
   * Filled from the alarm's repeat text and written back to text when saving; the alarm itself
   * keeps its old repeat.
   */
  readonly days: Set<number>
  readonly #page: EntryHandle
  /** When the fan tapped to save or delete; null once that has ended and they may try again. */
  #busySince: number | null = null
  readonly #saving = new LoadingWidget({ text: '正在保存...', lingers: 300 })

  constructor(alarm: LocalAlarmClock, purpose: Purpose, page: EntryHandle) {
    this.alarm = alarm
    this.purpose = purpose
    this.days = readRepeat(alarm.repeat)
    this.#page = page
    // Asked anew at each attempt to leave, so the answer follows the state of that moment.
    page.onLeave(() => (this.#holdsPage ? 'stay' : 'leave'))
  }

  /** Not for ever, as the phone may never answer. */
  get #holdsPage(): boolean {
    // Two conditions free the page: the work has ended, or longestHold has passed since the tap.
    // In the second case the work still counts as busy, so save and delete stay shut.
    return this.#busySince !== null && Date.now() - this.#busySince < longestHold
  }

  /** 2 opened, 3 save tapped, 4 back tapped, 5 saved, 6 not saved, 7 delete confirmed. */
  report(action: number): void {
    const { mediaId, desc } = this.alarm
    lumaroo_alarm_setting.reportAll(action, { source2: this.purpose, alarm_id: mediaId, alarm_title: desc })
  }

  /** The arrow in the header was tapped. */
  back = (): void => {
    // While the page is held, a tap on the arrow isn't reported either.
    if (!this.#holdsPage) void this.#page.closed.then(() => this.report(4))
  }

  save = () => {
    // Stands before the gate on purpose of order: a second tap during a save gets this far, though
    // #alone then ignores it.
    this.#saving.showAgain()
    return this.#alone(async () => {
      this.report(3)
      // What counts is what stood there when the fan tapped. Who sets an alarm wants it on.
      const wanted = { ...this.alarm.toJson(), repeat: writeRepeat(this.days), isClosed: false }
      // A separate record is saved, so a failed attempt leaves the page's alarm as it was.
      const alarm = LocalAlarmClock.fromJson(wanted)
      // The indicator covers permission and phone together, since #store does both.
      const isSaved = await this.#saving.during(this.#store(alarm))
      if (!isSaved) {
        KToast.show('保存失败')
        this.report(6)
        return
      }
      // Sent right after the save, unlike the event at the end, which waits for the dialog and the
      // closing.
      EasyEvents.notify({ name: 'setAlarm' })
      void Prefs.setBool(hadAppliedAlarm, true)
      this.report(5)
      await FutureUtil.wait(500)
      // The work lasts until this dialog is closed, so a further save is ignored while it is open.
      await SuccessDialog.show({
        title: '设置成功',
        picture: 'img_duredorapng_alarm',
        hint: `${DeviceInfo.isIOS ? '需要在系统设置中允许通知' : '保持APP在后台活跃'}\n闹铃才会正常显示哦~`,
      }).closed
      this.#page.close()
      EasyEvents.notify({ name: 'add_or_modify_alarm' })
    })
  }

  delete = () =>
    this.#alone(async () => {
      const isSure = await CustomDialog.show({
        content: '确定删除当前闹铃么？',
        positiveText: '确定',
        onClickPositiveBtn: (dialog) => dialog.close(true),
        negativeText: '取消',
        onClickNegativeBtn: (dialog) => dialog.close(false),
      }).closed
      // A dialog that closes with no answer counts as a no.
      if (isSure !== true) return
      const code = await LocalAlarmClockRepository.deleteAlarmClock(this.alarm)
      // Comes before the code is checked, so it counts confirmed deletions, including those that
      // the phone then refuses.
      this.report(7)
      if (code !== 0) {
        KToast.show('删除失败')
        return
      }
      await FutureUtil.wait(500)
      this.#page.close()
      EasyEvents.notify({ name: 'add_or_modify_alarm' })
    })

  /** Does nothing while something else is under way. */
  async #alone(work: () => Promise<void>): Promise<void> {
    // The tap is dropped, not queued.
    if (this.#busySince !== null) return
    this.#busySince = Date.now()
    // finally reopens the gate after an error too; without it one failed call would block saving
    // and deleting for good.
    await work().finally(() => {
      this.#busySince = null
    })
  }

  async #store(alarm: LocalAlarmClock): Promise<boolean> {
    try {
      // Asked before the phone is told anything. A refusal returns false and ends in the same 保存失败
      // as a failed write.
      const answer = await PermissionManager.get().request(PermissionScene.alarm)
      if (answer !== granted) return false
      const isNew = this.purpose === Purpose.add
      // A new alarm is created and a known one modified; both answer with a code, where 0 means
      // done.
      const code = await LocalAlarmClockRepository[isNew ? 'createAlarm' : 'modifyAlarmClock'](alarm)
      return code === 0
    } catch (error) {
      // Errors end here as false, so save has one path for failure and needs no catch of its own.
      LogUtil.error({ tag: 'Alarm', msg: `save error = ${error}` })
      return false
    }
  }
}
