/*
 * Shows one ranking period on a page that can be pulled to refresh. `open` turns the id into a
 * `PeriodModel` and starts it; `AnswerLayout` then hands each answer to `Period`, or to `NoPeriod`
 * where the answer holds none. `Period` puts the header, the stars, the welfare and the top
 * supporters into one list, and sends a numbered report for each way on. The stage decides what is
 * there: before the start there are plain tiles and no supporters, afterwards ranked rows.
 */
import { useState } from 'react'
import { AnswerLayout } from '#business/base/answer/AnswerLayout.tsx'
import type { StarRankData } from '#business/bean/star_rank/StarRankData.ts'
import { StarRankDetailReporter } from '#business/report/star_rank/StarRankDetailReporter.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { Chevron } from '#common/ui/Chevron.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import { QuillfernHeader } from '#common/ui/refresh/QuillfernHeader.tsx'
import { type OpenPage, RefreshList, ScrollController } from '#platform'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { NoPeriod } from '../ui/NoPeriod.tsx'
import { StarRankUserItem } from '../ui/StarRankUserItem.tsx'
import { BlockTitle } from './BlockTitle.tsx'
import { PeriodHeader } from './PeriodHeader.tsx'
import { PeriodModel } from './PeriodModel.ts'
import styles from './StarRankListPage.module.css'
import { StarRankScoreDialog } from './StarRankScoreDialog.tsx'
import { StarRankListItem } from './stars/StarRankListItem.tsx'
import { StarRankReadyStartItem } from './stars/StarRankReadyStartItem.tsx'

/** `id` comes as a number, and from links as its digits. Without one the running period shows. */
export const open: OpenPage = ({ id }, life, page) => {
  // An id of 0 becomes null as well, and null makes the model look for the running period.
  const model = life.own(new PeriodModel(NumUtil.integerOf(id) || null))
  model.start(life)
  return (
    <PageTitle title="明星PK榜">
      <AnswerLayout answer={model}>
        {({ period }) =>
          period ? <Period period={period} model={model} onPast={() => page.close()} /> : <NoPeriod />
        }
      </AnswerLayout>
    </PageTitle>
  )
}

interface Props {
  period: StarRankData
  model: PeriodModel
  /** Past periods stand in the list that the page was opened from. */
  onPast: () => void
}

/** A period: its stars, what the fans' points lead to, and who gave most of them. */
function Period({ period, model, onPast }: Props) {
  // The initialiser runs once, so the same controller serves the list through every reload; a new
  // one per render would lose its hold on the list.
  const [scroller] = useState(() => new ScrollController())
  const { id, name, stage, welfare, welfareDetails } = period
  // Before the start this is empty whatever the server sent, and a null list becomes empty too, so
  // the whole block with the fan's own points is left out.
  const top = (stage !== 0 && period.top) || []
  // The name and stage are those of the period now on screen, so after a reload at its start the
  // reports carry stage 1 instead of 0.
  const report = (action: number) =>
    StarRankDetailReporter.reportEx(action, { pkname: name, classify: stage })

  const showWelfare = () => {
    // The detailed picture is preferred; where it is null, the one shown on the page is opened.
    RouteToPage.toPage('/chat/chat_page/chat_image_preview', {
      params: { imageUrl: welfareDetails ?? welfare, heroTag: '' },
    })
    report(4)
  }
  // Going back is enough to reach the past periods, so this closes the page instead of opening
  // another. The report needs nothing from the page and can follow.
  const showPast = () => {
    onPast()
    report(5)
  }
  const showScore = () => {
    StarRankScoreDialog.show(id ?? 0)
    report(6)
  }
  // The stars stand near the top of this same list, so scrolling to 0 brings their vote buttons
  // back into view. The button for it exists in stage 1 alone.
  const toStars = () => {
    scroller.animateTo(0)
    report(7)
  }
  return (
    <RefreshList
      header={new QuillfernHeader(false)}
      footer={new QuillfernFooter({ noMore: true })}
      onRefresh={model.refresh}
      scrollController={scroller}
    >
      <PeriodHeader period={period} onRules={() => report(1)} />
      <Stars period={period} />
      <BlockTitle icon="icon_gift" title="本期榜单应援福利" link="福利详情" onLink={showWelfare} />
      <ImageExt url={welfare} className={styles.welfare} loadingDefaultSize={80} />
      <button type="button" className={styles.past} onClick={showPast}>
        查看往期
        <Chevron />
      </button>
      {top.length > 0 && (
        <>
          <BlockTitle
            icon="team_list_icon_flag"
            title="本期打榜应援TOP"
            link="我的积分贡献"
            onLink={showScore}
          />
          {top.map(({ avatar, nickname, points }, index) => (
            <StarRankUserItem
              // biome-ignore lint/suspicious/noArrayIndexKey: a supporter is their place
              key={index}
              index={index}
              avatar={avatar}
              name={nickname ?? ''}
              points={points}
            />
          ))}
          {stage === 1 && (
            <button type="button" className={styles.toStars} onClick={toStars}>
              去打榜
            </button>
          )}
        </>
      )}
    </RefreshList>
  )
}

/**
 * Draws the stars in the order received, without sorting: the index becomes the place, so that
 * order is the ranking. Null stars count as none.
 */
function Stars({ period }: { period: StarRankData }) {
  const stars = period.stars ?? []
  if (period.stage !== 0) {
    return stars.map((star, index) => (
      <StarRankListItem key={star.id} period={period} star={star} index={index} />
    ))
  }
  // Before the start there is nothing to rank, so the tiles show neither place nor points and
  // offer no vote.
  return (
    <div className={styles.tiles}>
      {stars.map(({ id, avatar, name }) => (
        <StarRankReadyStartItem key={id} avatar={avatar} name={name} />
      ))}
    </div>
  )
}
