import { ChatListModel } from '#business/model/chat/ChatListModel.ts'
import { LotteryFreeModel } from '#business/model/lottery/LotteryFreeModel.ts'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { GuideReport } from '#business/report/guide/GuideReport.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { toTasks } from '#business/route/toTasks.ts'
import { GuidePosSendWidget } from '#common/guide/GuidePosSendWidget.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { MsgCountWidget } from '#common/ui/avatar/MsgCountWidget.tsx'
import { useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { ChatRoute } from '../../chat/ChatRoute.ts'
import { GuideManager } from '../../guide/GuideManager.ts'
import { WelfareGetGuide } from '../../guide/WelfareGetGuide.tsx'
import { FunctionButton } from './FunctionButton.tsx'
import styles from './HomePageFunctionPanel.module.css'

export function HomePageFunctionPanel() {
  return (
    <nav className={styles.panel}>
      <ChatIconWidget />
      <GuidePosSendWidget guideType={8}>
        <HomePageLotteryBtn />
      </GuidePosSendWidget>
      <HomePageStarTeamBtn />
      <HomePageZestyEnergyBtn />
    </nav>
  )
}

function ChatIconWidget() {
  const unread = useNotifier(useProvided(ChatListModel), ({ msgCount }) => msgCount)
  const open = () => {
    ReportHolder.homePage().clickChatIcon(unread)
    ChatRoute.showContactPage()
  }
  return (
    <FunctionButton picture="home_page_chat_btn" label={K.homepageChatBtn} onTap={open}>
      <MsgCountWidget unreadCount={unread} offset={[-2, -3]} />
    </FunctionButton>
  )
}

function HomePageLotteryBtn() {
  const hasFree = useNotifier(useProvided(LotteryFreeModel), ({ freeRemain }) => freeRemain > 0)
  return (
    <FunctionButton picture="home_page_lottery_btn" label={K.homepageLotteryBtn} onTap={openLottery}>
      {hasFree && <span className={styles.free}>免费</span>}
    </FunctionButton>
  )
}

function openLottery(): void {
  ReportHolder.homePage().setNormalAction('3')
  const guide = GuideManager.getInstance().getGuide(WelfareGetGuide)
  if (guide.isShowing) GuideReport.reportEx(2, 1)
  void guide.dismiss()
  RouteToPage.toPage('/lottery/main')
}

function HomePageStarTeamBtn() {
  const open = () => {
    ReportHolder.homePage().clickStarTeam()
    RouteToPage.toPage('/star_rank/main')
  }
  return <FunctionButton picture="home_page_star_team_btn" label={K.homepageStarTeamBtn} onTap={open} />
}

function HomePageZestyEnergyBtn() {
  const hasUnCompleted = useNotifier(useProvided(TaskDataModel), (tasks) => tasks.hasUnCompleted)
  const open = () => {
    ReportHolder.homePage().clickTask()
    toTasks('home')
  }
  return (
    <FunctionButton picture="home_page_zesty_energy_btn" label={K.homepageZestyEnergyBtn} onTap={open}>
      {hasUnCompleted && <i className={styles.dot} />}
    </FunctionButton>
  )
}
