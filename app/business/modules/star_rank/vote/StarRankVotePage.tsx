/*
 * Opens the page on which a fan gives a star points by games, energy or a card. One Answer holds
 * the star's standing: open starts its loading, AnswerLayout hands the loaded data to the page,
 * and the page takes the games and the supporters from it. Pulling down refreshes that same
 * Answer, and so does coming back, through whenBack.
 */
import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import { AnswerLayout } from '#business/base/answer/AnswerLayout.tsx'
import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import type { UserTop } from '#business/bean/star_rank/UserTop.ts'
import { StarRankPickReporter } from '#business/report/star_rank/StarRankPickReporter.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import { QuillfernHeader } from '#common/ui/refresh/QuillfernHeader.tsx'
import { type OpenPage, RefreshList } from '#platform'
import { whenBack } from '#system/utils/whenBack.ts'
import { StarRankVoteSuccessDialog } from '../sending/StarRankVoteSuccessDialog.tsx'
import { StarRankGameVoteDialog } from './StarRankGameVoteDialog.tsx'
import styles from './StarRankVotePage.module.css'
import { Supporters } from './supporters/Supporters.tsx'
import { VoteWay } from './VoteWay.tsx'
import { voteByCard } from './voteByCard.tsx'

/** The standing changes with every vote, also with those of the pages that lie above. */
export const open: OpenPage<{ star: StarRankInfo }> = ({ star }, life) => {
  // Asks with the same two ids at each load; a missing id becomes 0. The page's life owns the
  // answer.
  const standing = life.own(new Answer(() => StarRankApi.starRankUserTop(star.pickId ?? 0, star.id ?? 0)))
  standing.loadForEachFan()
  whenBack(life, standing.load)
  // Fetched ahead because the thanks stay for just 1.5 seconds, which a fetch after the vote could
  // use up.
  StarRankVoteSuccessDialog.prepare()
  return (
    <PageTitle title="打榜">
      <AnswerLayout answer={standing}>
        {(data) => <StarRankVotePage star={star} data={data} standing={standing} />}
      </AnswerLayout>
    </PageTitle>
  )
}

interface Props {
  star: StarRankInfo
  data: UserTop
  /**
   * Needed beside data, which is only the latest result: this one can load again, for the list's
   * refresh and for voteByCard.
   */
  standing: Answer<UserTop>
}

/** Three ways to give a star points, and who gave the most. */
function StarRankVotePage({ star, data, standing }: Props) {
  // Action 1 stands for the games, 2 for energy and 3 for the card.
  const report = (action: number) =>
    StarRankPickReporter.reportEx(action, { pkname: String(star.pickId), starname: star.name })
  const play = () => {
    // The games and their points are as old as the last load of the standing. Without games the
    // dialog opens with no buttons.
    StarRankGameVoteDialog.show(data.games ?? [], star)
    report(1)
  }
  const giveEnergy = () => {
    // The vote route is marked onlyWithParams, so the star has to go along.
    RouteToPage.toPage('/star_rank/vote', { params: { data: star } })
    report(2)
  }
  const giveCard = () => {
    // Not waited for: the report counts the tap, whatever becomes of the vote.
    void voteByCard(star, standing)
    report(3)
  }
  return (
    <RefreshList
      header={new QuillfernHeader(false)}
      footer={new QuillfernFooter({ noMore: true })}
      onRefresh={standing.refresh}
    >
      <header className={styles.header}>
        <Picture name="img_bg" width={390} height={130} className={styles.sky} />
        <UserAvatar url={star.avatar} size={80} className={styles.star} />
        <p className={styles.cheer}>为{star.name}打榜！冲鸭！</p>
      </header>
      <div className={styles.ways}>
        <VoteWay
          icon="icon_game"
          title="玩游戏赢积分打榜"
          text="每日最高分，会计入当前明星积分"
          onVote={play}
        />
        <VoteWay icon="mine_energy_ic" title="澄悦能量换积分打榜" text="每日可多次叠加" onVote={giveEnergy} />
        <VoteWay
          icon="img_card"
          title="用“APP「挺」卡”换积分打榜"
          text="同一爱豆每日可赠送一次"
          note="*“挺卡”可在“独家福利”中用萌徒兑换"
          onVote={giveCard}
        />
      </div>
      <Supporters starName={star.name} standing={data} />
    </RefreshList>
  )
}
