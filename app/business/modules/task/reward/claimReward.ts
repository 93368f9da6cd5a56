import type { RefObject } from 'react'
import type { TaskCardModel } from '#business/model/task/TaskCardModel.ts'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { showSurprisedView } from '#business/modules/shop/animation/showSurprisedView.tsx'
import { loginClosed } from '#common/http/loginClosed.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { TaskAudio } from '../TaskAudio.ts'

const flightTime = 2656

interface Claim {
  success: boolean
  code: number | null
  /** The whole part of what was given. */
  reward: number
}

/**
 * Claims a reward from the server. It flies to the balance and ends when it has arrived there; without a balance it
 * is only heard.
 */
export async function claimReward(
  { taskId }: TaskCardModel,
  balance: RefObject<HTMLElement | null> | null,
  { isDouble = false } = {},
): Promise<Claim> {
  const tasks = serviceLocator.get(TaskDataModel)
  const loading = new LoadingWidget()
  loading.show()
  const result = await tasks.getReward(taskId, isDouble)
  loading.close()
  if (result.failed) {
    showError(result.code, tasks)
    return { success: false, code: result.code, reward: 0 }
  }
  void tasks.update()
  if (balance === null) TaskAudio.playAudio()
  else if (showSurprisedView(balance.current, 20)) await new Promise((over) => setTimeout(over, flightTime))
  serviceLocator.get(UserModel).tryRefreshMyBalance()
  return { success: true, code: 0, reward: Math.trunc(result.data?.rewardNum ?? 0) }
}

function showError(code: number | null, tasks: TaskDataModel): void {
  // The fan closed the login, and knows.
  if (code === loginClosed) return
  // The fan logged in instead: the page shows the tasks of the account.
  if (code === -41237255) {
    tasks.setNeedRefreshPage()
    return
  }
  LogUtil.error({ tag: 'TaskCardButton', msg: `_reward(), errorCode:${code}` })
  KToast.show(code === 802 ? K.server_error_task_repeat_reward : K.server_error_tip)
}
