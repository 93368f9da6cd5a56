import { AlarmClockApi } from '#business/api/alarm_clock/AlarmClockApi.ts'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { isOwned } from '#business/model/alarm_clock/isOwned.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { LoadingDialog } from '#common/ui/dialog/LoadingDialog.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { NetWorkUtils } from '#system/utils/NetWorkUtils.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { unlock } from '../../unlock/unlock.tsx'
import { unlockableAlarm } from '../unlockableAlarm.ts'
import { hadAppliedAlarm } from './hadAppliedAlarm.ts'
import { readyAlarmRes } from './readyAlarmRes.ts'

/** What the fan does with an alarm: hear it and set it. One that isn't theirs is unlocked first, and then heard. */
export class AlarmClockPresenter {
  static async tryPlayAlarmClock(alarm: AlarmClock): Promise<void> {
    if (isOwned(alarm, serviceLocator.get(UserModel))) return play(alarm)
    void serviceLocator.get(AudioPlayer).pause()
    if ((await unlock(unlockableAlarm(alarm))) === true) play(alarm)
  }

  static async trySetAlarmClock(alarm: AlarmClock): Promise<void> {
    if (!isOwned(alarm, serviceLocator.get(UserModel))) {
      if ((await unlock(unlockableAlarm(alarm))) === true) play(alarm)
      return
    }
    // A guest may try it once.
    const needsAccount = await Prefs.get(hadAppliedAlarm, 'bool', false)
    if (needsAccount && !LoginHelper.requireAccount({ title: '登录后即可设置闹铃', source: 3 })) return

    const wait = rootNavigator.dialog(() => <LoadingDialog text="正在获取资源..." />, {
      barrierColor: blurred.barrierColor,
      barrierDismissible: false,
    })
    const isReady = await prepare(alarm)
    // The fan had enough of waiting.
    if (!wait.isOpen) return
    wait.close()
    if (isReady)
      RouteManager.instance.open({ load: () => import('../settings/AlarmSettingsPage.tsx') }, { alarm })
    else await tellFileFailure((await NetWorkUtils.isNetActivity()) ? K.server_error_tip : K.networkError)
  }
}

function play({ id, alarmUrl }: AlarmClock): void {
  const mediaId = String(id)
  const onError = () => KToast.show(K.load_failed_tips)
  void serviceLocator.get(AudioPlayer).play(alarmUrl, { mediaId, onError })
  void AlarmClockApi.increaseCountOfPlaying(mediaId)
}

async function prepare(alarm: AlarmClock): Promise<boolean> {
  await FutureUtil.wait(500)
  const isReady = await readyAlarmRes(alarm).catch((error) => {
    LogUtil.error({ tag: 'Alarm', msg: `prepare error = ${error}` })
    return false
  })
  await FutureUtil.wait(300)
  return isReady
}
