import { Login, type LoginListener, LoginState, LoginType, type PayListener, type PayState } from '#login'
import { lifecycle } from '#platform'
import { settings } from '#settings'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { serverHost } from '#system/utils/serverHost.ts'
import { ReportHelper } from '#tellus'
import { LoginDialogReport } from './LoginDialogReport.ts'

/** What the login dialog is opened with; `onClose` hears once, as it closes, whether a login succeeded. */
export interface LoginDialogOptions {
  title: string | null
  /** The fan may close it without a login. */
  cancelable: boolean
  /** The place that asks, for the usage rows. */
  source: number | null
  onClose: (success: boolean) => void
}

type LoginUIOptions = Partial<Omit<LoginDialogOptions, 'onClose'>> & {
  callback?: LoginDialogOptions['onClose']
}

/** An order with the arguments of its WeChat payment. */
interface PayableOrder {
  args: Record<
    'appid' | 'noncestr' | 'package' | 'partnerid' | 'prepayid' | 'sign' | 'timestamp',
    string | null
  > | null
}

let started = false
let isLoggingIn = false
let isDialogOpen = false
let dialogSource: number | null = null

/** The app's one way to log in and out: one login at a time, and one login dialog. */
export class LoginHelper {
  /** Opens the login dialog, which lies on a floor above: the start-up hands it in. */
  static openLoginDialog = ({ onClose }: LoginDialogOptions): void => {
    LogUtil.error({ tag: 'LoginHelper', msg: 'No login dialog was handed in' })
    onClose(false)
  }

  /** Runs at start-up, or with the first use before that. */
  static init(): void {
    if (started) return
    started = true
    Login.host = serverHost({
      release: settings.loginHost,
      test: settings.loginTestHost,
      preRelease: settings.loginPreReleaseHost,
    })
    Login.init(LoginType.device)
    Login.init(LoginType.weChat, { appId: settings.weChatLoginAppId })
    Login.init(LoginType.qq, { appId: settings.qqLoginAppId })
    Login.registerListener((_type, state, user) => {
      isLoggingIn = false
      if (state !== LoginState.success) return
      ReportHelper.saveOpenId(user?.openid ?? null)
      ReportHelper.saveUUID(user?.uuid ?? null)
    })
  }

  /** Logged in with more than the device. */
  static get isAccountLogin(): boolean {
    const isAccount = Login.currentLoginType !== LoginType.device && Login.currentLoginType !== LoginType.none
    return isAccount && Login.isLogined
  }

  /** A login has begun whose outcome is still to come. */
  static get isLoggingIn(): boolean {
    return isLoggingIn
  }

  static get loginType(): LoginType {
    return Login.currentLoginType
  }

  static get token(): string | null {
    return Login.token
  }

  static get userInfo() {
    return Login.userInfo
  }

  /** Who is logged in, with an account or with the phone alone. */
  static get uid(): number | null {
    return Login.userInfo?.uid ?? null
  }

  /** Yes also where the phone can't say: the login or the payment will tell. */
  static isInstalled(type: LoginType): Promise<boolean> {
    return FutureUtil.told(Login.isInstalled(type), true)
  }

  /** Whether a login started; if not, the listener hears nothing. `force` also takes a fan out of an account. */
  static loginDevice({
    force = false,
    listener,
  }: {
    force?: boolean
    listener?: LoginListener
  } = {}): boolean {
    LoginHelper.init()
    if (isLoggingIn || isDialogOpen || (!force && LoginHelper.isAccountLogin)) return false
    isLoggingIn = true
    Login.login(LoginType.device, { listener })
    return true
  }

  /** Whether a login started; if not, the listener hears nothing. */
  static loginAccount(type: LoginType, { listener }: { listener?: LoginListener } = {}): boolean {
    LoginHelper.init()
    if (isLoggingIn) return false
    isLoggingIn = true
    LoginDialogReport.reportEx(type === LoginType.qq ? 2 : 3, dialogSource)
    Login.login(type, { listener })
    return true
  }

  /** Whether this installation has an account for the store's reviewers. */
  static get hasReviewLogin(): boolean {
    return settings.reviewAccount !== ''
  }

  /** With phone and password; without them as the store's reviewer. */
  static loginMobile({
    account = settings.reviewAccount,
    password = settings.reviewPassword,
    listener = null,
  }: {
    account?: string
    password?: string
    listener?: LoginListener | null
  } = {}): void {
    LoginHelper.init()
    void Login.mobileLogin(listener, { account, password })
  }

  /** Leaves the account and goes on with the device. */
  static logout(): void {
    Login.logout()
    // What was under way counts no more.
    isLoggingIn = false
    LoginHelper.loginDevice({
      listener: (_type, state) => {
        if (state === LoginState.unsafe) LoginHelper.showLoginUI({ cancelable: false, source: 12 })
      },
    })
  }

  /** Whether the dialog opened; if another is open already, the callback hears nothing. */
  static showLoginUI({
    callback,
    cancelable = true,
    source = null,
    title = null,
  }: LoginUIOptions = {}): boolean {
    if (isDialogOpen) return false
    isDialogOpen = true
    dialogSource = source
    const stopListening = lifecycle.onChange((state) => {
      if (state === 'foreground') LoginHelper.ClearLoginState()
    })
    LoginHelper.openLoginDialog({
      title,
      cancelable,
      source,
      onClose: (success) => {
        isDialogOpen = false
        stopListening()
        callback?.(success)
      },
    })
    LoginDialogReport.reportEx(1, source)
    return true
  }

  /** For what only an account may do: whether there is one. If not, the login dialog opens and its callback hears the outcome. */
  static requireAccount(options: LoginUIOptions = {}): boolean {
    if (LoginHelper.isAccountLogin) return true
    LoginHelper.showLoginUI(options)
    return false
  }

  /** Answers how to stop listening. */
  static registerListener(listener: LoginListener): () => void {
    Login.registerListener(listener)
    return () => Login.unregisterListener(listener)
  }

  static unregisterListener(listener: LoginListener): void {
    Login.unregisterListener(listener)
  }

  /** A QQ or WeChat login leaves the app and may come back without an outcome. */
  static ClearLoginState(): void {
    isLoggingIn = false
  }

  static pay({ args }: PayableOrder, { listener = null }: { listener?: PayListener | null } = {}): void {
    if (args === null) throw new Error('The order has no payment arguments')
    Login.pay(
      {
        partnerId: args.partnerid,
        prepayId: args.prepayid,
        appId: args.appid,
        packageValue: args.package,
        nonceStr: args.noncestr,
        timeStamp: args.timestamp,
        sign: args.sign,
      },
      listener,
    )
  }

  static payWaitAble(order: PayableOrder): Promise<PayState> {
    return new Promise((resolve) => LoginHelper.pay(order, { listener: resolve }))
  }
}
