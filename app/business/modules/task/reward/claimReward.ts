/*
 * Asks the server for a reward under a loading dialog, then plays its sound or its flight, and
 * gives back what was granted. A failure is logged and told here, so callers need not show it
 * again.
 */
import type { RefObject } from 'react'
import type { TaskCardModel } from '#business/model/task/TaskCardModel.ts'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { showSurprisedView } from '#business/modules/shop/animation/showSurprisedView.tsx'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { serviceLocator } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { TaskAudio } from '../TaskAudio.ts'
import { tellClaimFailure } from '../tellClaimFailure.ts'

/**
 * Milliseconds to wait for a started flight before the balance is refreshed.
 */
const flightTime = 2656

interface Claim {
  success: boolean
  code: number | null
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
  const result = await new LoadingWidget().during(tasks.getReward(taskId, isDouble))
  if (result.failed) {
    LogUtil.error({ tag: 'TaskCardButton', msg: `_reward(), errorCode:${result.code}` })
    tellClaimFailure(result)
    return { success: false, code: result.code, reward: 0 }
  }
  // Not awaited: the tasks reload while the reward is still flying.
  void tasks.update()
  // A null balance means sound only. A ref whose element is gone still goes to the animation, and
  // its answer decides whether there is a flight to wait for.
  if (balance === null) TaskAudio.playAudio()
  else if (showSurprisedView(balance.current, 20)) await FutureUtil.wait(flightTime)
  serviceLocator.get(UserModel).tryRefreshMyBalance()
  // An answer without data still counts as success, with a reward of 0.
  return { success: true, code: 0, reward: result.data?.rewardNum ?? 0 }
}
