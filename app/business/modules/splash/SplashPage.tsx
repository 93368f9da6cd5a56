/*
 * Draws the launch page and connects its buttons to the model, which decides when to leave.
 * Opening it starts the model and sets up an early fetch of the main page; leaving prepares that
 * same page again and waits for it before jumping. What is on screen follows from the model's
 * first-start, terms and review flags, and the widget redraws when the model notifies. An ad, if
 * there is one, is drawn last, after everything else.
 */
import { StartReport } from '#business/report/splash/StartReport.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { LoginType } from '#login'
import { hostPort, type OpenPage, useNotifier } from '#platform'
import { settings } from '#settings'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { openWebView } from '../webpage/openWebView.ts'
import { IOSReviewLoginDialog } from './IOSReviewLoginDialog.tsx'
import { PrivacyPanel } from './PrivacyPanel.tsx'
import styles from './SplashPage.module.css'
import { SplashPageModel } from './SplashPageModel.ts'

/** This page stays until the next one can be shown as a whole. */
async function openMainPage(): Promise<void> {
  await RouteManager.instance.prepare('/home')
  RouteManager.instance.jump('/home', { clearStack: true })
}

export const open: OpenPage = (_params, life) => {
  ScreenUtil.init()
  ScreenUtil.setSystemUIOverlayStyle('light')
  const model = life.own(new SplashPageModel(openMainPage))
  model.start()
  fetchMainPage()
  return <SplashPageWidget model={model} />
}

/** Fetches the next page's script while this one is shown, but not before it is drawn. */
function fetchMainPage(): void {
  const paints = new PerformanceObserver((list) => {
    // The observer also reports other paint entries, such as first-paint, which may come in a list
    // of their own; those are passed over.
    if (list.getEntriesByName('first-contentful-paint').length === 0) return
    paints.disconnect()
    void RouteManager.instance.prepare('/home')
  })
  // With buffered set, a paint that happened before this call is reported too. Without it the
  // fetch might never begin.
  paints.observe({ type: 'paint', buffered: true })
}

/** Where the glints stand: left and top in percent of the screen, and a delay so that they don't blink together. */
const glints = [
  [14, 9, 0],
  [31, 5, 1.3],
  [52, 12, 0.6],
  [71, 7, 2.1],
  [88, 14, 1.7],
  [9, 24, 2.6],
  [93, 27, 0.3],
] as const

export function SplashPageWidget({ model }: { model: SplashPageModel }) {
  useNotifier(model)
  const { isFirstStart, isPrivacyAccepted, isReviewState, splash } = model

  const enterAsGuest = async () => {
    const { needsReviewLogin } = await model.chooseGuest()
    // The dialog compares the input with the settings itself and calls back without arguments, so
    // the model gets no account from here. A second tap is answered with false and opens no second
    // dialog.
    if (needsReviewLogin) IOSReviewLoginDialog.show(() => model.loginAsReviewer())
  }
  // Returns the handler instead of acting, so that nothing is reported or opened while the page is
  // being drawn.
  const openAgreement = (action: number, url: string, title: string) => () => {
    void StartReport.report(action)
    openWebView({ url, title })
  }

  // The terms come up only on a first start that is known to be one, so null does not count. On an
  // iPhone isReviewState begins as true, which holds them back until the store's answer is no or
  // fails to come; they may therefore appear after the buttons. While they are up, the buttons
  // below are inert.
  const isAsked = isFirstStart === true && !isPrivacyAccepted && !isReviewState
  // Flags that are false or null are filtered out before the class names are joined.
  const looks = [styles.page, isFirstStart && styles.first, ScreenUtil.isNormalScreen && styles.short]
  return (
    <main className={looks.filter(Boolean).join(' ')} aria-busy={model.isWaiting}>
      <img className={styles.sky} src={pictureUrl('splash_background_bg')} alt="" />
      <div className={styles.stars}>
        {glints.map(([left, top, delay]) => (
          <i key={left} style={{ left: `${left}%`, top: `${top}%`, animationDelay: `-${delay}s` }} />
        ))}
      </div>
      {isFirstStart !== null && (
        <img className={styles.boat} src={pictureUrl('splash_head_ic')} alt="澄悦星港的六位明星在一条船上" />
      )}

      {isFirstStart && (
        <button type="button" className={styles.guest} inert={isAsked} onClick={enterAsGuest}>
          立即体验
        </button>
      )}
      {isFirstStart && !isReviewState && (
        <div className={styles.ways} inert={isAsked}>
          <button type="button" className={styles.way} onClick={() => model.chooseAccount(LoginType.qq)}>
            <Picture name="splash_login_qq_ic" width={40} />
            QQ登录
          </button>
          <button type="button" className={styles.way} onClick={() => model.chooseAccount(LoginType.weChat)}>
            <Picture name="splash_login_weixin_ic" width={40} />
            微信登录
          </button>
        </div>
      )}
      {isAsked && (
        <PrivacyPanel
          onAgree={() => model.agreePrivacy()}
          onRefuse={() => hostPort().leaveApp()}
          onUserAgreement={openAgreement(5, settings.userAgreementUrl, '用户协议')}
          onPrivacyPolicy={openAgreement(6, settings.privacyPolicyUrl, '隐私协议')}
        />
      )}
      {splash?.build()}
    </main>
  )
}
