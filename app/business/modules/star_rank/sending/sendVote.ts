/*
 * Runs one request for points under a loading widget, then has the balance refreshed and tells the
 * fan the outcome. Callers bring the request and their own answers to refusal codes.
 */
import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { UserModel } from '#business/model/UserModel.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { StarRankVoteSuccessDialog } from './StarRankVoteSuccessDialog.tsx'

type Refusals = Readonly<Record<number, string | (() => void)>>

const refusedEverywhere: Refusals = { 100002: '用户不存在' }

/** Asks for points once, while nothing else can be tapped, and shows what came of it. Answers whether they were given. */
export async function sendVote(
  star: StarRankInfo,
  request: () => Promise<HttpResult<[points: number, totalPoints: number]>>,
  refusals: Refusals,
): Promise<boolean> {
  const result = await new LoadingWidget().during(request())
  // Done after failures too, and before the outcome is shown.
  serviceLocator.get(UserModel).tryRefreshMyBalance()
  if (result.success) {
    // A success without data has no points to show, so a toast stands in for the dialog.
    if (result.data) StarRankVoteSuccessDialog.show(...result.data, star.name)
    else KToast.show('打榜成功')
    return true
  }
  // The caller's entries come last and win over the shared ones. A function handles the refusal
  // alone; a text, or nothing, goes to tellFailure.
  const refusal = { ...refusedEverywhere, ...refusals }[result.code ?? -1]
  if (typeof refusal === 'function') refusal()
  else tellFailure(result, {}, refusal)
  return false
}
