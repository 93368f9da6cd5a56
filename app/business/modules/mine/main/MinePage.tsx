/*
 * Opens the fan's own page and ties its helpers to the page's life. `open` reports the visit, has
 * the user model load what it lacks, and creates the scroll controller. The component then
 * attaches that controller to the list, and the title bar reads the offset from it to turn white.
 */
import { useLayoutEffect, useRef } from 'react'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_me_page } from '#business/report/mine/lumaroo_me_page.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginReport } from '#common/login/LoginReport.ts'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { type EntryHandle, lifecycle, type OpenPage, ScrollController, serviceLocator } from '#platform'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { BalanceCard } from './BalanceCard.tsx'
import { EntryRows } from './EntryRows.tsx'
import { MineHeader } from './MineHeader.tsx'
import styles from './MinePage.module.css'
import { TitleBar } from './TitleBar.tsx'

export const open: OpenPage = (_params, life, page) => {
  const user = serviceLocator.get(UserModel)
  // Comes before the loading, so the report holds the balances known at the opening and not those
  // that a request brings later.
  reportOpened(user)
  user.loadMissing()
  // Loads again what is missing when the page above goes away. The method is handed over without
  // its object, so it must not depend on how it is called.
  life.onUncover(user.loadMissing)
  // A login that the fan gave up in the other app must not block the next one.
  life.onEnd(lifecycle.onChange((state) => state === 'foreground' && LoginHelper.ClearLoginState()))
  // Created here and not in the component, so that one controller lasts through all redraws; the
  // page's life owns it.
  return <MinePage scroller={life.own(new ScrollController())} page={page} />
}

/**
 * Balances below zero are reported as 0. The report of the login process is for those without an
 * account, who see the login buttons.
 */
function reportOpened({ energy, coin, isLogined }: UserModel): void {
  lumaroo_me_page.reportAll(1)
  lumaroo_me_page.reportAll(4, { num: String(Math.max(0, energy)) })
  lumaroo_me_page.reportAll(5, { num: NumUtil.decimalText(Math.max(0, coin)) })
  if (!isLogined) LoginReport.reportEx(1, 2)
}

/** The fan's own corner: who they are, what they have, and the ways to all of it. */
function MinePage({ scroller, page }: { scroller: ScrollController; page: EntryHandle }) {
  const list = useRef<HTMLDivElement>(null)
  // A layout effect runs before the browser paints, so the controller is attached by the first
  // picture. What `attach` returns goes to React as the clean-up.
  useLayoutEffect(() => scroller.attach(list.current!), [scroller])
  return (
    <div className={styles.page}>
      <div ref={list} className={styles.list}>
        <img className={styles.harbour} src={pictureUrl('mine_header_bg')} alt="" draggable={false} />
        <MineHeader page={page} />
        <BalanceCard />
        <EntryRows />
      </div>
      <TitleBar title="我的" scroller={scroller} onBack={() => lumaroo_me_page.reportAll(13)} />
    </div>
  )
}
