/*
 * Handles a tap on a task's button: an open task leads to its page, a finished one starts the
 * claim, and any other state does nothing. A claim that can be doubled goes on to an offer, an ad
 * and a second claim, each step ending the flow when it is declined or fails. Each report is
 * preceded by setting the task on its reporter.
 */
import type { RefObject } from 'react'
import { AdHelper, AdScene } from '#business/ad/AdHelper.ts'
import type { TaskCardModel } from '#business/model/task/TaskCardModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import type { TaskReport } from '#business/report/task/TaskReport.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { K } from '#resources/lang/K.ts'
import { TaskRouteHelper } from '../TaskRouteHelper.ts'
import { claimReward } from './claimReward.ts'
import { offerDouble } from './TaskRewardDoubleWidget.tsx'

type Balance = RefObject<HTMLElement | null>

/** Leads to where an open task is done, and claims the reward of one that is done. It flies to the balance. */
export function clickTaskButton(card: TaskCardModel, balance: Balance): void {
  const { completeState, canDouble: taskIsDouble } = card
  if (completeState === 'canReward') {
    rowOf(card, ReportHolder.taskPage()).clickReward({ taskIsDouble })
    // Not awaited, so the tap returns at once while the claim runs on.
    void rewardFlow(card, balance)
  } else if (completeState === 'todo') {
    rowOf(card, ReportHolder.taskPage()).toTargetPage()
    TaskRouteHelper.toPage(card)
  }
}

async function rewardFlow(card: TaskCardModel, balance: Balance): Promise<void> {
  const { canDouble } = card
  // With a double offer to come, the first reward is only heard; the flight to the balance is kept
  // for the second claim.
  const { success, reward } = await claimReward(card, canDouble ? null : balance)
  // Sent for failures too, with a reward of 0. A reward of 12.5 is reported as 12.
  rowOf(card, ReportHolder.taskPage()).rewardResult(success, Math.trunc(reward), { taskIsDouble: canDouble })
  if (success && canDouble) await doubleFlow(card, reward, balance)
}

async function doubleFlow(card: TaskCardModel, reward: number, balance: Balance): Promise<void> {
  // A function rather than a value, because another task may have been set on the reporter during
  // the awaits; each call sets this one again.
  const report = () => rowOf(card, ReportHolder.taskDoubleReward())
  report().showPage()
  // Anything but true ends here, and the first reward stays claimed.
  if (!(await offerDouble(card, reward).closed)) return

  report().clickAd()
  const onLoadError = () => KToast.show(K.server_error_tip)
  if (!(await AdHelper.showAdSimple({ scene: AdScene.taskReward, onLoadError }))) return

  report().adCompleted()
  // Reached only after the ad helper answered that the ad was seen through.
  const { success, code } = await claimReward(card, balance, { isDouble: true })
  if (success) report().rewardSuccess()
  else report().rewardFail(code)
}

/** The reporters keep only one task in mind, and take whole numbers. */
function rowOf<R extends TaskReport>({ taskId, title, rewardCount }: TaskCardModel, report: R): R {
  report.setTaskData(taskId, title, Math.trunc(rewardCount))
  return report
}
