import { type UIEvent, useRef } from 'react'
import { HomeTablePageState } from '#business/model/home_page/HomeTablePageState.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { WelfarePageReport } from '#business/report/welfare/WelfarePageReport.ts'
import { ZestyPowerBar } from '#business/ui/ZestyPowerBar.tsx'
import { RouteManager } from '#common/route/RouteManager.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { prepareAnimations } from '#common/ui/animation/loadAnimation.ts'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { type OpenPage, serviceLocator, useStatusBarStyle } from '#platform'
import { prepareSounds } from '#system/utils/playSound.ts'
import { LotteryWelfarePage } from '../welfare/LotteryWelfarePage.tsx'
import styles from './LotteryMainPage.module.css'
import { LotteryModel } from './LotteryModel.ts'
import { SlotMachinePanel } from './machine/SlotMachinePanel.tsx'
import { RoundBackButton } from './ui/RoundBackButton.tsx'

export const open: OpenPage = (_params, life, page) => {
  const lottery = life.own(new LotteryModel(life))
  lottery.start()
  // What moves next is there when its moment comes.
  prepareAnimations('slotmachine_open', 'lottery_click_me', 'fireworks')
  prepareSounds('lottery_click_button', 'lottery_unlock_slotmachine')
  new Image().src = pictureUrl('lottery_btn_box_unluck_draw')

  let leaves = 9
  life.onEnd(() => {
    serviceLocator.get(UserModel).tryRefreshMyBalance()
    WelfarePageReport.reportEx(leaves)
  })
  const back = () => {
    leaves = 8
    void serviceLocator.get(HomeTablePageState).refreshData()
    page.close()
  }
  return <LotteryMainPage lottery={lottery} onBack={back} />
}

/** Blind boxes in a slot machine, and below it what their toys are exchanged for. */
function LotteryMainPage({ lottery, onBack }: { lottery: LotteryModel; onBack: () => void }) {
  useStatusBarStyle('light')
  const fog = useRef<HTMLDivElement>(null)
  const follow = ({ currentTarget }: UIEvent<HTMLElement>) => {
    fog.current!.style.opacity = String(Math.min(currentTarget.scrollTop / 60, 1))
  }
  return (
    <div className={styles.page}>
      <div className={styles.content} onScroll={follow}>
        <SlotMachinePanel lottery={lottery} onToys={openToys} />
        <LotteryWelfarePage welfares={lottery.welfares} />
      </div>
      <div ref={fog} className={styles.fog} />
      <header className={styles.bar}>
        <RoundBackButton onTap={onBack} />
        <ZestyPowerBar onTap={openShop} />
      </header>
    </div>
  )
}

function openToys(): void {
  WelfarePageReport.reportEx(5)
  RouteManager.instance.open(
    { load: () => import('./toy_inventory/LotteryToyInventoryPage.tsx') },
    {},
    { statusBarStyle: 'light' },
  )
}

function openShop(): void {
  WelfarePageReport.reportEx(6)
  RouteToPage.toPage('/shop_page/main', { params: { from: 11 } })
}
