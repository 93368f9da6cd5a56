/*
 * Trades a fan's energy for points for one star. Giving all reads the balance, works out its
 * points and goes through the same exchange as a chosen amount: ask, check the balance, spend,
 * report. The request runs inside sendVote, which shows the outcome and answers whether the points
 * were given. Where the energy doesn't suffice, both ways end in a dialog that can lead to the
 * tasks.
 */
import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { canPay } from '#business/model/canPay.ts'
import { spend } from '#business/model/spend.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { StarRankDialogReporter } from '#business/report/star_rank/StarRankDialogReporter.ts'
import { StarRankVotePageReporter } from '#business/report/star_rank/StarRankVotePageReporter.ts'
import { toTasks } from '#business/route/toTasks.ts'
import { AskDialog } from '#common/ui/dialog/question/AskDialog.tsx'
import { serviceLocator } from '#platform'
import { sendVote } from '../sending/sendVote.ts'
import { energyToScore } from './energyPrices.ts'
import styles from './exchangeEnergy.module.css'

interface Options {
  asksFirst?: boolean
  /** The fan wants to spend all there is: the server sets how many points that brings. */
  isAll?: boolean
}

/** Gives the star all there is. */
export async function exchangeAllEnergy(star: StarRankInfo): Promise<void> {
  // Three answers are told apart: true goes on, false offers the tasks, and null ends without a
  // word.
  const hasSome = await canPay('energy', 1)
  // Read after the wait, so a balance that changed meanwhile counts.
  const energy = serviceLocator.get(UserModel).balance('energy') ?? 0
  if (hasSome) await exchangeEnergy(star, energy, energyToScore(energy), { isAll: true })
  else if (hasSome === false) await sendEarning(star, energy, ' 口袋空空,前往任务中心获取?')
}

/** Gives the star points for energy: looks at the balance, asks, pays and thanks. */
export async function exchangeEnergy(
  star: StarRankInfo,
  energy: number,
  points: number,
  { asksFirst = true, isAll = false }: Options = {},
): Promise<void> {
  // Only when both are zero is there nothing to do.
  if (energy === 0 && points === 0) return
  // The question comes before the check, since the balance may change while the dialog is open.
  if (asksFirst && !(await askCost(star, energy, points, isAll))) return
  const hasEnough = await canPay('energy', energy)
  if (hasEnough === null) return
  if (!hasEnough) {
    return sendEarning(star, energy, `兑换需要 ${energy}  澄悦能量\n前往任务中心获取?`)
  }

  // Just one amount is sent, the other stays 0: 1780 energy for 2000 points goes out as [0, 2000],
  // but as [1780, 0] when all is spent. In that case the points only serve the question.
  const amounts: [number, number] = isAll ? [energy, 0] : [0, points]
  const purse = serviceLocator.get(UserModel).purse('energy')
  const request = () => spend(purse, energy, () => StarRankApi.starRankPointEnergy(star.id ?? 0, ...amounts))
  // Reported only once the points were given. The text for 100001 covers a server that finds too
  // little energy although the check before passed.
  if (await sendVote(star, request, { 100001: '澄悦能量不足' })) {
    StarRankVotePageReporter.reportEx(3, { star_name: star.name, energy: String(energy) })
  }
}

async function askCost(star: StarRankInfo, energy: number, points: number, isAll: boolean): Promise<boolean> {
  const about = { pop_type: 1, star_name: star.name, energy: String(energy) }
  const question = AskDialog.show({
    content: (
      <span className={styles.cost}>
        消耗 <em>{isAll ? '全部' : `${energy} `}</em>澄悦能量换 <em>{points}</em> 积分{'\n'}为
        <em>{star.name}</em> 打榜?
      </span>
    ),
    button: { colour: 'energy', children: '立即打榜' },
  })
  StarRankDialogReporter.reportEx(1, about)
  // An answer other than true, such as a dialog closed without one, counts as a no.
  const isAgreed = (await question.closed) === true
  if (isAgreed) StarRankDialogReporter.reportEx(2, { ...about, score: isAll ? 7 : 0 })
  return isAgreed
}

/** There is too little to pay with, and tasks bring more. */
async function sendEarning(star: StarRankInfo, energy: number, content: string): Promise<void> {
  const about = { pop_type: 2, star_name: star.name, energy: String(energy) }
  const advice = AskDialog.show({
    heading: { picture: 'shop_failure_dialog_energy_ic', title: '澄悦能量不足' },
    content,
    button: { colour: 'energy', children: '立即前往' },
  })
  StarRankDialogReporter.reportEx(1, about)
  // Without a yes the fan stays here, and the second report is left out.
  if (!(await advice.closed)) return
  toTasks('energyVote')
  StarRankDialogReporter.reportEx(2, about)
}
