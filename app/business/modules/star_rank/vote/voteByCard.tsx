import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import type { Answer } from '#business/base/answer/Answer.ts'
import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import type { UserTop } from '#business/bean/star_rank/UserTop.ts'
import { purseIn, spend } from '#business/model/spend.ts'
import { StarRankPickPopupReporter } from '#business/report/star_rank/StarRankPickPopupReporter.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { AskDialog } from '#common/ui/dialog/question/AskDialog.tsx'
import { sendVote } from '../sending/sendVote.ts'
import styles from './voteByCard.module.css'

const pointsPerCard = 66

/** Gives the star a support card, once a day. */
export async function voteByCard(star: StarRankInfo, standing: Answer<UserTop>): Promise<void> {
  const report = (action: number, pop_type: number) =>
    StarRankPickPopupReporter.reportEx(action, { pop_type, starname: star.name })

  const sendToCards = async () => {
    report(1, 2)
    const isGoing = await AskDialog.show({
      content: '没有挺卡,\n前往"福利中心"中兑换? ',
      button: { children: '立即前往' },
    }).closed
    if (!isGoing) return
    RouteToPage.toPage('/lottery/main')
    report(2, 2)
  }
  const tellOfTomorrow = () => {
    report(1, 3)
    AskDialog.show({ content: '同一爱豆每日最多可赠送一次\n明日再来喔! ' })
  }

  report(1, 1)
  const isAgreed = await AskDialog.show({
    content: (
      <span className={styles.question}>
        确定用<em>"APP挺卡" </em>换<em> {pointsPerCard} </em>积分{'\n'}为{star.name}打榜?
        <small className={styles.rest}>当前剩余{standing.data?.cardNumber ?? 0}张"APP 挺卡"</small>
      </span>
    ),
    button: { children: '立即打榜' },
  }).closed
  if (!isAgreed) return

  report(2, 1)
  const cards = purseIn(standing, ({ cardNumber }) => cardNumber)
  const request = () =>
    spend(cards, 1, () => StarRankApi.starRankCardExchangePoint(star.id ?? 0, pointsPerCard, 'tingcard'))
  const isGiven = await sendVote(star, request, {
    100004: () => void sendToCards(),
    100005: tellOfTomorrow,
  })
  if (isGiven) report(1, 4)
  void standing.load()
}
