import { UserModel } from '#business/model/UserModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { ZestyPowerBar } from '#business/ui/ZestyPowerBar.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { useNotifier, useProvided } from '#platform'
import { HomePageFunctionPanel } from './HomePageFunctionPanel.tsx'
import styles from './HomePageTopV1.module.css'
import { SwipeBanner } from './SwipeBanner.tsx'

/** The head of the home tab: the fan, the banners, and the four ways that most fans take. */
export function HomePageTopV1() {
  return (
    <>
      <div className={styles.bar}>
        <MyIcon />
        <ZestyPowerBar onTap={openShop} />
      </div>
      <SwipeBanner />
      <HomePageFunctionPanel />
    </>
  )
}

function MyIcon() {
  const avatar = useNotifier(useProvided(UserModel), (user) => (user.isLogined ? user.userAvatar : null))
  return (
    <button type="button" className={styles.me} aria-label="我的" onClick={openMine}>
      <UserAvatar url={avatar} size={33} placeHolder="home_page_my_ic" />
    </button>
  )
}

function openMine(): void {
  ReportHolder.homePage().setNormalAction('1')
  RouteToPage.toPage('/mine_page/main')
}

function openShop(): void {
  ReportHolder.homePage().setNormalAction('2')
  RouteToPage.toPage('/shop_page/main', { params: { from: 3 } })
}
