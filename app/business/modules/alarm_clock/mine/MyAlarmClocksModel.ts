/*
 * Holds the alarms of the phone and the unlocked ones of the server, and changes the phone's on
 * request. Each page of the list loads both at the same time, but the server alone decides whether
 * the load succeeded. Reads of the phone may overlap, so they are numbered and an outdated one is
 * dropped. Records are changed after the phone has agreed, and are then announced one by one.
 */
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { AlarmClockRepository } from '#business/model/alarm_clock/AlarmClockRepository.ts'
import { LocalAlarmClockRepository } from '#business/model/alarm_clock/LocalAlarmClockRepository.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_me_alarm } from '#business/report/alarm_clock/lumaroo_me_alarm.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { askOnce } from '#common/permission/askOnce.ts'
import { PermissionScene } from '#common/permission/PermissionScene.ts'
import { ChangeNotifier, changed, serviceLocator } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { resultOf } from '../resultOf.ts'

/** The alarms that are set on this phone, and those that the fan unlocked. */
export class MyAlarmClocksModel extends ChangeNotifier {
  /** Null until the phone has answered. */
  localAlarms: readonly LocalAlarmClock[] | null = null
  readonly ownedAlarms = new ListState(
    pagedList(
      (page) => this.#load(page),
      (alarms: AlarmClock[]) => alarms,
      { untilEmpty: true },
    ),
  )
  /**
   * Counts the reads begun, so that an answer can tell whether a later read has overtaken it.
   */
  #newestRead = 0
  /**
   * Kept for the model's whole life, so two quick taps share one permission request.
   */
  readonly #mayRing = askOnce(PermissionScene.alarm)
  #hasAskedUserModel = false

  /** The switch follows once the phone has agreed. */
  async turn(alarm: LocalAlarmClock, isOn: boolean): Promise<void> {
    const { mediaId, desc } = alarm
    // Reported before permission and phone have their say: this counts taps, not changes.
    lumaroo_me_alarm.reportAll(isOn ? 3 : 4, { alarm_id: mediaId, title: desc })
    if (isOn && !(await this.#mayRing())) return
    // A changed copy goes to the phone. If it refuses with a code other than 0, the shown record
    // was never touched.
    const wanted = LocalAlarmClock.fromJson({ ...alarm.toJson(), isClosed: !isOn })
    if ((await LocalAlarmClockRepository.modifyAlarmClock(wanted)) !== 0) return
    alarm.isClosed = !isOn
    changed(alarm)
    // Another read may have put newer records in place meanwhile, with the old state.
    if (!this.localAlarms?.includes(alarm)) await this.readLocalAlarms()
  }

  override dispose(): void {
    // The list was created here, so it ends with the model.
    this.ownedAlarms.dispose()
    super.dispose()
  }

  /** A read that fails leaves what is shown. */
  async readLocalAlarms(): Promise<void> {
    // If read 1 is slow and read 2 starts, the answer to 1 finds 1 !== 2 below and is dropped,
    // even when it comes last.
    const read = ++this.#newestRead
    const alarms = await LocalAlarmClockRepository.getAllSavedAlarm().catch((error) => {
      LogUtil.error({ tag: 'Alarm', msg: `getAllSavedAlarm(), ${error}` })
      // Null marks a failure. An empty array would be a valid answer and would clear the cards.
      return null
    })
    if (alarms === null || read !== this.#newestRead) return
    this.localAlarms = alarms
    this.notifyListeners()
  }

  async #load(page: number): Promise<HttpResult<AlarmClock[]>> {
    // The second result is ignored: a phone that fails or stays silent must not keep the unlocked
    // alarms away.
    const [owned] = await Promise.all([
      this.#loadOwned(page),
      FutureUtil.told(this.readLocalAlarms(), undefined),
    ])
    return owned
  }

  async #loadOwned(page: number): Promise<HttpResult<AlarmClock[]>> {
    // A guest gets a successful empty list without a request, so the page shows no error for it.
    if (!LoginHelper.isAccountLogin) return new HttpResult({ success: true, data: [] })
    const { code, msg, data } = await new AlarmClockRepository().getMyAlarmAssets({
      needExcludeAdType: true,
      page,
    })
    // Entries without alarmInfo vanish, as flatMap flattens the empty array away. The others take
    // over detailBack, which stands beside the alarm in the answer. Null data gives an empty list.
    const alarms = (data?.list ?? []).flatMap(({ alarmInfo, detailBack }) =>
      alarmInfo ? Object.assign(alarmInfo, { detailBack }) : [],
    )
    this.#teachUserModel(alarms)
    return resultOf({ code, msg, data: alarms })
  }

  /** Rows believe the user model. If it missed these alarms, they would be offered for sale again. */
  #teachUserModel(alarms: readonly AlarmClock[]): void {
    const user = serviceLocator.get(UserModel)
    // Asks once per model, so an alarm that the user model still lacks afterwards can't start a
    // refresh with each load. An empty page passes every() and doesn't use up that one try.
    if (this.#hasAskedUserModel || alarms.every(({ id }) => user.alarmAsset(String(id)))) return
    this.#hasAskedUserModel = true
    void user.tryRefreshOwnedAlarms()
  }
}
