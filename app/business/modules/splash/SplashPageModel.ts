import { IOSApi } from '#business/api/splash/IOSApi.ts'
import { StartReport } from '#business/report/splash/StartReport.ts'
import { type AccountType, hasLoginApp, tellOutcome } from '#common/login/accountLogin.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginReport } from '#common/login/LoginReport.ts'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { PermissionScene } from '#common/permission/PermissionScene.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { Login, LoginState, LoginType } from '#login'
import { ChangeNotifier, connection, lifecycle } from '#platform'
import { K } from '#resources/lang/K.ts'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LocalSettings } from '#system/utils/LocalSettings.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { NetWorkUtils } from '#system/utils/NetWorkUtils.ts'
import { ReportHelper } from '#tellus'
import type { Splash } from './ad/Splash.tsx'
import { SplashController } from './SplashController.ts'

/** How long a later start shows the launch page at least, in milliseconds. */
const leastStay = 1500
/** How long the launch page waits for the phone and its login; a login that takes longer ends behind the main page. */
const longestWait = 5000
/** How long the fan may read the phone's questions before the start goes on without an answer. */
const longestQuestion = 30_000

/** Decides how the app starts, and leaves for the main page once. */
export class SplashPageModel extends ChangeNotifier {
  /** Whether the fan still has to choose a way in; null until that is known. */
  isFirstStart: boolean | null = null
  isPrivacyAccepted = true
  /** Whether the store is reviewing this build; on an iPhone yes until that is known. */
  isReviewState = DeviceInfo.isIOS
  splash: Splash | null = null
  /** A login that began here has not ended; until then no second one begins. */
  #isLoginPending = false
  #hasLeft = false
  #isChoiceFollowed = false
  #stayUntil = 0
  readonly #openMainPage: () => void
  readonly #stopListening: (() => void)[] = []

  constructor(openMainPage: () => void) {
    super()
    this.#openMainPage = openMainPage
  }

  start(): void {
    void this.#launch()
    void StartReport.report(1)
    LoginReport.reportEx(1, 1)
    this.#stopListening.push(
      lifecycle.onChange((state) => {
        if (state !== 'foreground') return
        // A QQ or WeChat login may have been left without an outcome; the buttons must work again.
        LoginHelper.ClearLoginState()
        this.#isLoginPending = false
        this.notifyListeners()
      }),
    )
  }

  override dispose(): void {
    for (const stop of this.#stopListening) stop()
    this.splash?.dispose()
    super.dispose()
  }

  /** The phone or a server has yet to answer what the fan chose, or the main page is on its way. */
  get isWaiting(): boolean {
    return this.#isChoiceFollowed || this.#isLoginPending || this.#hasLeft
  }

  async #launch(): Promise<void> {
    if (DeviceInfo.isIOS) void this.#checkReview()
    this.isFirstStart = !(await LocalSettings.isAuthorized())
    this.isPrivacyAccepted = await LocalSettings.isPrivacyVisible()
    this.notifyListeners()
    if (this.isFirstStart) return

    if (await this.#showAd()) return

    if (await NetWorkUtils.isNetActivity()) return this.#enterAgain()
    KToast.show(K.networkError)
    const stop = connection.onChange((kind) => {
      if (kind === 'none') return
      stop()
      void this.#enterAgain()
    })
    this.#stopListening.push(stop)
  }

  /** An ad that fails keeps nobody out. */
  async #showAd(): Promise<boolean> {
    try {
      this.splash = await SplashController.instance.getSplash()
      this.notifyListeners()
      return (await this.splash?.show(() => void this.#enter())) ?? false
    } catch (error) {
      LogUtil.error({ tag: 'SplashPageModel', msg: `no ad: ${error}` })
      return false
    }
  }

  /** Whether the store is reviewing this build. Without an answer it isn't: nobody else may pass by the terms. */
  async #checkReview(): Promise<boolean> {
    const answer = await FutureUtil.within(longestWait, IOSApi.getVersionState(), null)
    this.isReviewState = answer?.success === true && answer.data?.auditStatus === 1
    this.notifyListeners()
    return this.isReviewState
  }

  agreePrivacy(): void {
    this.isPrivacyAccepted = true
    LocalSettings.setPrivacyVisible(true)
    this.notifyListeners()
  }

  /** The guest way in; answers true when the store's reviewer has to log in first. */
  async chooseGuest(): Promise<{ needsReviewLogin: boolean }> {
    void StartReport.report(2)
    const isReviewer = await this.#follow(async () => {
      if (!(await this.#isOnline())) return false
      if (DeviceInfo.isIOS && (await this.#checkReview()) && LoginHelper.hasReviewLogin) return true
      if (await this.#giveConsent()) await this.#enter()
      return false
    })
    return { needsReviewLogin: isReviewer === true }
  }

  async chooseAccount(type: AccountType): Promise<void> {
    const isQQ = type === LoginType.qq
    LoginReport.reportEx(isQQ ? 2 : 3, 1)
    void StartReport.report(isQQ ? 3 : 4)
    await this.#follow(() => this.#logIn(type))
  }

  /** A second tap meanwhile must not ask the phone or the reviewer again. */
  async #follow<T>(choice: () => Promise<T>): Promise<T | null> {
    if (this.#isChoiceFollowed) return null
    this.#isChoiceFollowed = true
    this.notifyListeners()
    try {
      return await choice()
    } finally {
      this.#isChoiceFollowed = false
      this.notifyListeners()
    }
  }

  async #logIn(type: AccountType): Promise<void> {
    if (!(await this.#isOnline()) || !(await this.#giveConsent())) return
    if (!(await hasLoginApp(type))) return
    this.#isLoginPending = LoginHelper.loginAccount(type, {
      listener: (loginType, state) => {
        if (state === LoginState.success) this.#leave()
        tellOutcome(state)
        this.#isLoginPending = false
        this.notifyListeners()
        LoginReport.reportEx(4, 1, { result: LoginReport.getResult(loginType, state) })
      },
    })
  }

  /** The store's reviewer enters; the consent is not theirs to give, so the next start is a first one again. */
  loginAsReviewer(): void {
    LoginHelper.loginMobile({ listener: (_type, state) => this.#leaveAfterLogin(state) })
  }

  async #isOnline(): Promise<boolean> {
    const online = await NetWorkUtils.isNetActivity()
    if (!online) KToast.show(K.networkError)
    return online
  }

  /** False, and nothing happens, while a login is pending or the terms are up: they may come up after the tap. */
  async #giveConsent(): Promise<boolean> {
    if (this.#isLoginPending || !(this.isPrivacyAccepted || this.isReviewState)) return false
    LocalSettings.setAuthorized(true)
    ReportHelper.handleAuthorize()
    // Whatever the phone says, the start goes on.
    const asking = PermissionManager.get()
      .request(PermissionScene.startUp)
      .catch((error: unknown) => error)
    const result = await FutureUtil.within(longestQuestion, asking, 'unanswered')
    LogUtil.log({ tag: 'SplashPageModel', msg: `permission request code ${result}` })
    return true
  }

  #enterAgain(): Promise<void> {
    this.#stayUntil = Date.now() + leastStay
    return this.#enter()
  }

  /** Logs in with the device where that is possible, then leaves. */
  async #enter(): Promise<void> {
    const silence = setTimeout(() => this.#leave(), longestWait)
    this.#stopListening.push(() => clearTimeout(silence))
    if (!(await NetWorkUtils.isNetActivity())) return this.#leave()
    // Who is logged in with an account must not be logged in as a device.
    await Login.loaded
    if (this.#isLoginPending) return
    this.#isLoginPending = LoginHelper.loginDevice({
      listener: (_type, state) => {
        clearTimeout(silence)
        this.#leaveAfterLogin(state)
      },
    })
    if (!this.#isLoginPending) this.#leave()
  }

  #leaveAfterLogin(state: LoginState): void {
    const isAsked =
      state === LoginState.unsafe &&
      LoginHelper.showLoginUI({ cancelable: false, callback: () => this.#leave() })
    if (!isAsked) this.#leave()
  }

  #leave(): void {
    if (this.#hasLeft || this.isDisposed) return
    this.#hasLeft = true
    const rest = this.#stayUntil - Date.now()
    if (rest > 0) setTimeout(this.#openMainPage, rest)
    else this.#openMainPage()
  }
}
