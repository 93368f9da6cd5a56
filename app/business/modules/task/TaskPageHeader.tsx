import { ReportHolder } from '#business/report/ReportHolder.ts'
import { ZestyPowerBar } from '#business/ui/ZestyPowerBar.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { HeaderBar, HeaderFoot, HeaderWithRefresh } from '#common/ui/refresh/HeaderWithRefresh.tsx'
import { K } from '#resources/lang/K.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { RestoreCaption } from './bubbles/RestoreCaption.tsx'
import { TaskTopPanel } from './bubbles/TaskTopPanel.tsx'
import styles from './TaskPageHeader.module.css'
import type { TaskPageModel } from './TaskPageModel.ts'

const barHeight = 44

/** The title bar, and below it the sea with the bubbles: whoever pulls sees more of the sky. */
export function TaskPageHeader({ model, hasSea }: { model: TaskPageModel; hasSea: boolean }) {
  const { width, statusBarHeight } = ScreenUtil
  const seaHeight = hasSea ? (width * 161) / 375 : 0
  return (
    <HeaderWithRefresh
      linkNotifier={model.pull}
      barHeight={barHeight}
      topPadding={statusBarHeight}
      expandedHeight={barHeight + statusBarHeight + seaHeight}
      isUseColorLoading={!hasSea}
      keepsStatusBar
      contentDelegate={{
        build: () => (
          <>
            {hasSea && (
              <HeaderFoot>
                <div className={styles.sea} style={{ height: seaHeight }}>
                  <div className={styles.sky} />
                  <img className={styles.picture} src={pictureUrl('task_page_bg')} alt="" />
                  <TaskTopPanel model={model.coins} />
                  <RestoreCaption model={model.coins} />
                </div>
              </HeaderFoot>
            )}
            <HeaderBar>
              <TaskPageTitle model={model} />
            </HeaderBar>
          </>
        ),
      }}
    />
  )
}

function TaskPageTitle({ model }: { model: TaskPageModel }) {
  const toShop = () => {
    ReportHolder.taskPage().clickZestyBar()
    RouteToPage.toPage('/shop_page/main', { params: { from: 8 } })
  }
  return (
    <div className={styles.title}>
      <BackButton />
      <h1>{K.task_page_title}</h1>
      <ZestyPowerBar onTap={toShop} ref={model.energyBar} />
    </div>
  )
}
