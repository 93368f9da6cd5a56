import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { UserModel } from '#business/model/UserModel.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { loginClosed } from '#common/http/loginClosed.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { StarRankVoteSuccessDialog } from './StarRankVoteSuccessDialog.tsx'

type Refusals = Readonly<Record<number, string | (() => void)>>

const refusedEverywhere: Refusals = { 100002: '用户不存在', [loginClosed]: '' }

/** Asks for points once, while nothing else can be tapped, and shows what came of it. Answers whether they were given. */
export async function sendVote(
  star: StarRankInfo,
  request: () => Promise<HttpResult<[points: number, totalPoints: number]>>,
  refusals: Refusals,
): Promise<boolean> {
  const { success, code, data, errMsg } = await new LoadingWidget().during(request())
  // Also after a failure: with the answer lost on its way, the server may have taken the price.
  serviceLocator.get(UserModel).tryRefreshMyBalance()
  if (success) {
    const [points, total] = data ?? [0, 0]
    StarRankVoteSuccessDialog.show(points, total, star.name)
    return true
  }
  const refusal = { ...refusedEverywhere, ...refusals }[code ?? -1] ?? errMsg
  if (typeof refusal === 'function') refusal()
  else KToast.show(refusal)
  return false
}
