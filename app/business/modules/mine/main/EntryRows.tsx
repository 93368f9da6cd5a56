/*
 * Draws two groups of rows that lead away from the mine page. Apart from the row for a friend's
 * code, which only shows its dialog, a tap is first reported under the row's own number and then
 * opens its target: a page by path, a page by its loader, or a link to another app. Welfare and
 * orders take a detour through `withAccount`, which puts the login before them.
 */
import { UserModel } from '#business/model/UserModel.ts'
import { QQGroup } from '#business/prism/QQGroup.ts'
import { lumaroo_me_page } from '#business/report/mine/lumaroo_me_page.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { links, type PageEntry, useNotifier, useProvided } from '#platform'
import { PrismManager } from '#prism'
import { K } from '#resources/lang/K.ts'
import { settings } from '#settings'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { openMyAlarmClocks } from '../../alarm_clock/openMyAlarmClocks.ts'
import { InvitationCodeDialog } from '../invitation/InvitationCodeDialog.tsx'
import { PreferenceItemView } from '../PreferenceItemView.tsx'
import styles from './EntryRows.module.css'

/** The ways to what the fan has, and to the app's people. */
export function EntryRows() {
  // The row for a friend's code hangs on this, and appears without reopening the page once the fan
  // has logged in with an account.
  const isLogined = useNotifier(useProvided(UserModel), (user) => user.isLogined)
  return (
    <>
      <nav className={styles.rows}>
        {isLogined && <Row icon="mine_invitation_ic" title="填写邀请码" onTap={InvitationCodeDialog.show} />}
        <Row icon="mine_alarm_ic" title="我的闹铃" onTap={openMyAlarms} />
        {DeviceInfo.isAndroid && <Row icon="icon_person_duredora" title="我的来电" onTap={openMyCallShows} />}
        <Row icon="mine_welfare_ic" title="我的福利" onTap={openMyWelfare} />
        <Row icon="mime_person_order" title="我的订单" onTap={openMyOrders} />
      </nav>
      <nav className={styles.rows}>
        <Row icon="mine_qq_group_num_ic" title="官方粉丝群" onTap={() => void openFanGroup()} />
        <Row icon="mine_feedback_ic" title="反馈意见" onTap={openFeedback} />
        <Row icon="mine_setting_ic" title="设置" onTap={openSettings} />
      </nav>
    </>
  )
}

const Row = ({ icon, title, onTap }: { icon: string; title: string; onTap: () => void }) => (
  <PreferenceItemView leadingIcon={<Picture name={icon} width={24} />} title={title} onTap={onTap} />
)

/**
 * Opens a page by its loader alone, without a path and with no parameters. The import runs inside
 * the loader, so the page's script isn't fetched with this one.
 */
const open = (load: PageEntry['load']) => RouteManager.instance.open({ load }, {})

function openMyAlarms(): void {
  lumaroo_me_page.reportAll(9)
  openMyAlarmClocks(2)
}

function openMyCallShows(): void {
  lumaroo_me_page.reportAll(14)
  RouteToPage.toPage('/call_show/mine', { params: { isFromMinePage: true } })
}

/**
 * The tap is reported before the account is asked for, so it counts even if the fan then gives up
 * the login. The orders do the same.
 */
function openMyWelfare(): void {
  lumaroo_me_page.reportAll(8)
  withAccount('登录后即可查看我的福利', () => open(() => import('../welfare/MyWelfarePage.tsx')))
}

function openMyOrders(): void {
  lumaroo_me_page.reportAll(15)
  withAccount('登录后即可查看我的订单', () => RouteToPage.toPage('/goods_page/orderlist'))
}

/** At once, or after the login that is asked for first. */
function withAccount(title: string, open: () => void): void {
  // There are two ways to `open`: at once if `requireAccount` returns true, or through this
  // callback when the login has ended. A login that was given up passes false, and the fan stays
  // where they are.
  const callback = (success: boolean) => success && open()
  if (LoginHelper.requireAccount({ title, source: 5, callback })) open()
}

async function openFanGroup(): Promise<void> {
  lumaroo_me_page.reportAll(10)
  // A missing configuration becomes an empty text, which the pattern refuses because it wants at
  // least one digit, so the default group is taken. "123456" is used as it stands, while
  // "1&card_type=person" would bring a second `card_type` into the link and gives way to the
  // default too.
  const configured = PrismManager.getData('QQGroup', QQGroup)?.qqGroup ?? ''
  // Anything but a number could add to the link.
  const group = /^\d+$/.test(configured) ? configured : settings.defaultQQGroup
  const card = `mqqapi://card/show_pslcard?src_type=internal&version=1&uin=${group}&card_type=group&source=qrcode`
  // Asked first, so that a phone without the app gets a message and not a link that leads nowhere.
  if (await links.canOpen(card)) await links.open(card)
  else KToast.show(K.qq_no_install)
}

function openFeedback(): void {
  lumaroo_me_page.reportAll(11)
  open(() => import('../feedback/FeedBackPage.tsx'))
}

function openSettings(): void {
  lumaroo_me_page.reportAll(12)
  open(() => import('../settings/SettingsPage.tsx'))
}
