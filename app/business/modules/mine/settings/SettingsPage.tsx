/*
 * Shows the agreements, the app's version and the way out of the account. Opening reports the
 * visit and starts the question for the version, but doesn't wait for it: the promise goes to the
 * page, which draws all the rest meanwhile. The logout ends the account, closes the page and
 * leaves a message. Each of these ways has its own number in the reports.
 */
import { Suspense, use } from 'react'
import { IOSApi } from '#business/api/splash/IOSApi.ts'
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import { lumaroo_me_setting } from '#business/report/mine/lumaroo_me_setting.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import type { EntryHandle, OpenPage } from '#platform'
import { K } from '#resources/lang/K.ts'
import { settings } from '#settings'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { PkgInfo } from '#system/utils/PkgInfo.ts'
import { openWebView } from '../../webpage/openWebView.ts'
import { PreferenceItemView } from '../PreferenceItemView.tsx'
import styles from './SettingsPage.module.css'

export const open: OpenPage = (_params, _life, page) => {
  lumaroo_me_setting.reportAll(1)
  // Asked once for each opening, because a promise made anew on each redraw would make the text
  // wait again and again. A failure becomes an empty text; otherwise `use` would throw it while
  // the page is drawn.
  const version = PkgInfo.version().catch(() => '')
  return <SettingsPage version={version} page={page} />
}

function SettingsPage({ version, page }: { version: Promise<string>; page: EntryHandle }) {
  // The store's reviewers are to find no way out of their account.
  const canLogOut = LoginHelper.isAccountLogin && !(DeviceInfo.isIOS && IOSApi.isReviewState)
  // Waits for the closing, so that 6 stands for a page that is gone and not just for a tap on the
  // arrow. A logout closes the page without coming through here.
  const onBack = () => void page.closed.then(() => lumaroo_me_setting.reportAll(6))
  return (
    <BasePageWithTitleBarContainer title="设置" onBack={onBack}>
      <div className={styles.sheet}>
        <PreferenceItemView title={K.minePrivacyPolicy} onTap={openPrivacyPolicy} />
        <PreferenceItemView title={K.mineTermsOfService} onTap={openTermsOfService} />
        <p className={styles.version}>
          {K.mineVersion}
          <Suspense>
            <Version text={version} />
          </Suspense>
        </p>
        <footer className={styles.foot} style={{ backgroundImage: `url(${pictureUrl('img_bg_top')})` }}>
          {canLogOut && <MainButton onClick={() => logOut(page)}>{K.mineLogout}</MainButton>}
          <p>
            澄悦星港文化科技有限公司
            <br />
            版权所有
          </p>
        </footer>
      </div>
    </BasePageWithTitleBarContainer>
  )
}

/**
 * A component of its own, so that `use` suspends only this text within its `Suspense` and the rows
 * and the footer appear at once.
 */
const Version = ({ text }: { text: Promise<string> }) => <span>{use(text)}</span>

function openPrivacyPolicy(): void {
  openWebView({ url: settings.privacyPolicyUrl, title: K.minePrivacyPolicy })
  lumaroo_me_setting.reportAll(2)
}

function openTermsOfService(): void {
  openWebView({ url: settings.termsOfServiceUrl, title: K.mineTermsOfService })
  lumaroo_me_setting.reportAll(3)
}

/**
 * The reports enclose the work: 4 is sent before the account is given up, 5 after the logout, the
 * closing and the message have been started.
 */
function logOut(page: EntryHandle): void {
  lumaroo_me_setting.reportAll(4)
  LoginHelper.logout()
  page.close()
  KToast.show('退出成功')
  lumaroo_me_setting.reportAll(5)
}
