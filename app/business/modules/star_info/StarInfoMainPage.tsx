/*
 * Builds the page of one star from a single detail answer that all its panels share. `open` checks
 * the id, starts the request without waiting for it and ties the answer and the login listener to
 * the page's life. `AnswerLayout` hands the loaded detail to the panels, and pulling to refresh
 * goes through the same answer. A login loads it again and passes on which caller shows the fan
 * now owns.
 */
import { StarInfoApi } from '#business/api/star_info/StarInfoApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import { AnswerLayout } from '#business/base/answer/AnswerLayout.tsx'
import { Status } from '#business/bean/callershow/BusinessInfo.ts'
import type { StarInfoDetail } from '#business/bean/star_info/StarInfoDetail.ts'
import { ownCallShow } from '#business/model/callershow/ownCallShow.ts'
import { StarOverviewModel } from '#business/model/star_info/StarOverviewModel.ts'
import { StarInfoReporter } from '#business/report/star_info/StarInfoReporter.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { QuillfernHeader } from '#common/ui/refresh/QuillfernHeader.tsx'
import { Login } from '#login'
import { type OpenPage, RefreshList, serviceLocator, useNotifier, useProvided } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { StarInfoAlarm } from './panels/StarInfoAlarm.tsx'
import { StarInfoCallShow } from './panels/StarInfoCallShow.tsx'
import { StarInfoHighlights } from './panels/StarInfoHighlights.tsx'
import { StarInfoRecommend } from './panels/StarInfoRecommend.tsx'
import { StarInfoWallPaper } from './panels/StarInfoWallPaper.tsx'
import styles from './StarInfoMainPage.module.css'

/** `starId` is the star's number, or its digits from a link; without `starName` the harbour knows the name. */
export const open: OpenPage = ({ starId, starName }, life) => {
  // Anything that gives no whole number, such as `5x`, ends here, before a request or a report is
  // made.
  const id = NumUtil.integerOf(starId)
  if (id === null) throw new Error('no star has this id')
  const star = life.own(new Answer(() => StarInfoApi.StarInfoCollectDetail(id)))
  void star.load()
  // Who has logged in to unlock something keeps their place, and may have opened a show already.
  const loadForFan = async () => {
    // The listener also runs when nobody is logged in, and then there is nothing to fetch. After a
    // failed load the data can't tell what this fan owns, so no show is marked.
    if (!Login.isLogined || !(await star.load())) return
    for (const show of star.data?.callShows ?? []) {
      // A pager opened before the login holds shows from the earlier delivery; reloading this page
      // alone would leave their price on screen.
      if (show.businessInfo?.status === Status.Owned) ownCallShow(show)
    }
  }
  // `addListener` returns its own removal, which runs when the page ends; otherwise a login would
  // still reload a star nobody looks at.
  life.onEnd(Login.fanChange.addListener(() => void loadForFan()))
  StarInfoReporter.reportAll(1, { star_id: id })
  serviceLocator.get(AudioPlayer).endWith(life)
  return <StarInfoMainPage id={id} name={typeof starName === 'string' ? starName : ''} star={star} />
}

interface Props {
  id: number
  name: string
  star: Answer<StarInfoDetail>
}

/** Everything there is of one star. */
function StarInfoMainPage({ id, name, star }: Props) {
  // Empty while the overview has no list yet, or when the star isn't in it.
  const known = useNotifier(useProvided(StarOverviewModel), ({ idols }) => {
    return idols?.find((idol) => idol.id === id)?.name ?? ''
  })
  // The name given by the opener wins, and an empty one falls through to the overview's. With id 5
  // and no name the title becomes 朔野的主页 once the overview knows the star, and 明星主页 until then.
  const shownName = name || known
  return (
    <PageTitle title={shownName ? `${shownName}的主页` : '明星主页'}>
      <AnswerLayout answer={star}>{(detail) => <Panels detail={detail} star={star} />}</AnswerLayout>
    </PageTitle>
  )
}

function Panels({ detail, star }: { detail: StarInfoDetail; star: Answer<StarInfoDetail> }) {
  const { tidbits, feats, wallpapers, alarms, callShows } = detail
  // A list that is null counts the same as one without entries.
  const isEmpty = [tidbits, feats, wallpapers, alarms, callShows].every((list) => !list?.length)
  return (
    <RefreshList header={new QuillfernHeader(star.isLoading)} onRefresh={star.refresh}>
      <div className={styles.panels}>
        {isEmpty && <BasePageEmptyWidget emptyText="TA的故事还在路上" />}
        <StarInfoHighlights videos={tidbits} />
        <StarInfoRecommend videos={feats} />
        <StarInfoWallPaper wallpapers={wallpapers} />
        <StarInfoAlarm alarms={alarms} />
        <StarInfoCallShow videos={callShows} />
      </div>
    </RefreshList>
  )
}
