import type { ReactNode } from 'react'
import { UserModel, UserVerifyState } from '#business/model/UserModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type OpenPage, serviceLocator, useNotifier, useProvided } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { TopicFonts } from '../../TopicFonts.ts'
import { changeAvatar } from './changeAvatar.ts'
import styles from './TopicMineEditPage.module.css'

const report = (action: number) => ReportHolder.topicMineEditReport.setAction(action)

export const open: OpenPage = () => {
  report(1)
  const change = AsyncLimitCall.wrap2(changeAvatar, undefined)
  const editAvatar = () => {
    report(2)
    if (serviceLocator.get(UserModel).verifyState === UserVerifyState.inReview) KToast.show('头像正在审核中')
    else void change()
  }
  return <TopicMineEditPage editAvatar={editAvatar} />
}

function TopicMineEditPage({ editAvatar }: { editAvatar: () => void }) {
  const { userAvatar, userName } = useNotifier(useProvided(UserModel))
  const editName = () => {
    report(4)
    RouteToPage.toPage('/topic/mine/edit/name', { params: { userName } })
  }
  return (
    <PageTitle title="个人资料">
      <div className={styles.body} style={TopicFonts.minePageEditLabel}>
        <Row label="头像" height={80} onClick={editAvatar}>
          <UserAvatar url={userAvatar} size={48} />
        </Row>
        <Row label="昵称" height={50} onClick={editName}>
          <span className={styles.name}>{userName}</span>
        </Row>
      </div>
    </PageTitle>
  )
}

interface RowProps {
  label: string
  height: number
  onClick: () => void
  children: ReactNode
}

function Row({ label, height, onClick, children }: RowProps) {
  return (
    <button type="button" className={styles.row} style={{ height }} onClick={onClick}>
      {label}
      {children}
      <Picture name="black_back_ic" width={24} className={styles.arrow} />
    </button>
  )
}
