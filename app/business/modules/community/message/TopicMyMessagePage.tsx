import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { type OpenPage, useNotifier, useProvided } from '#platform'
import { TopicFonts } from '../TopicFonts.ts'
import styles from './TopicMyMessagePage.module.css'

const report = (action: number) => ReportHolder.topicMessageReport.setAction(action)

export const open: OpenPage = () => {
  report(1)
  return <TopicMyMessagePage />
}

function TopicMyMessagePage() {
  const { unreadFavourCount, unReadCommentCount } = useNotifier(useProvided(TopicMessageModel))
  const openFavours = () => {
    report(2)
    RouteToPage.toPage('/topic/my_received_favour')
  }
  const openComments = () => {
    report(3)
    RouteToPage.toPage('/topic/my_received_comment')
  }
  return (
    <PageTitle title="消息">
      <Row name="收到的赞" count={unreadFavourCount} onClick={openFavours} />
      <Row name="收到的评论" count={unReadCommentCount} onClick={openComments} />
    </PageTitle>
  )
}

function Row({ name, count, onClick }: { name: string; count: number; onClick: () => void }) {
  return (
    <button type="button" className={styles.row} style={TopicFonts.myMessageName} onClick={onClick}>
      <span>{name}</span>
      {count > 0 && <b>{count}</b>}
      <Picture name="common_next_btn" width={18} />
    </button>
  )
}
