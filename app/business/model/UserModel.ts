import { TopicApi } from '#business/api/community/TopicApi.ts'
import { UserRequest } from '#business/api/user/UserRequest.ts'
import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import type { UserInfo } from '#business/bean/user/UserInfo.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier, connection } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { AlarmClockRepository } from './alarm_clock/AlarmClockRepository.ts'
import type { Purse } from './spend.ts'

const tag = 'UserModel'
const verifyStateKey = 'UserModelUserVerifyStateKey'
/** Milliseconds from one question to the next, after a purchase, while the balances have no answer. */
const retries = [3000, 3000, 6000]

export type Currency = 'energy' | 'coin'

/** How the server's people see the avatar that was sent last. */
export const UserVerifyState = { inReview: 'inReview', pass: 'pass', refuse: 'refuse' } as const
export type UserVerifyState = (typeof UserVerifyState)[keyof typeof UserVerifyState]

/** The fan: balances, profile and owned alarms. Whoever spends or earns asks it to refresh the balances. */
export class UserModel extends ChangeNotifier {
  energy = 0
  coin = 0
  userInfo: UserInfo | null = null
  /** By id, as decimal text. */
  readonly ownedAlarms = new Map<string, AlarmClock>()
  #hasOwnedAlarms = false
  /** The newest request for the profile, and the newest one that was answered. */
  #asked = 0
  #answered = 0
  /** The newest one that can't know of a purchase whose answer was lost. */
  #askedBeforeSpending = -1
  /** The same of the alarms, and the newest request that can't know of the last purchase. */
  #alarmsAsked = 0
  #alarmsAnswered = 0
  #askedBeforeBuying = 0
  #retry: ReturnType<typeof setTimeout> | undefined
  #stopWatching = () => {}
  /** True once the fan was told that the avatar was refused. */
  #showVerifyState: boolean | null = null

  /** Each answers whether the server took the change; false, and nothing sent, while another is under way. */
  readonly changeName = AsyncLimitCall.wrap2((nickname: string) => this.#changeName(nickname), false)
  readonly requestChangeAvatar = AsyncLimitCall.wrap2((path: string) => this.#changeAvatar(path), false)

  /** Loads everything, and again after every login. */
  start(): void {
    Login.fanChange.addListener(this.#forget)
    LoginHelper.registerListener(this.#onLogin)
    this.#stopWatching = connection.onChange((kind) => kind !== 'none' && this.loadMissing())
    this.tryRefreshMyBalance()
    void this.tryRefreshOwnedAlarms()
    void this.#loadShowVerifyState()
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#forget)
    LoginHelper.unregisterListener(this.#onLogin)
    this.#stopWatching()
    clearTimeout(this.#retry)
    super.dispose()
  }

  // A login that ended badly must not start the next one, or there would be no end to it.
  readonly #onLogin = () => {
    void this.refreshUserInfo({ noLogin: true })
    void this.tryRefreshOwnedAlarms({ noLogin: true })
    this.notifyListeners()
  }

  get userAvatar(): string | null {
    return this.userInfo?.avatar ?? LoginHelper.userInfo?.avatar ?? null
  }

  get userName(): string | null {
    return this.userInfo?.nickname ?? LoginHelper.userInfo?.nickname ?? null
  }

  get userId(): string | null {
    return LoginHelper.uid?.toString() ?? null
  }

  /** What the fan can spend: never a debt, and null where it isn't known. */
  balance(kind: Currency): number | null {
    return this.#isKnown ? Math.max(this[kind], 0) : null
  }

  get #isKnown(): boolean {
    return this.userInfo !== null && this.#answered > this.#askedBeforeSpending
  }

  balanceText(kind: Currency): string {
    return String(this.balance(kind) ?? '–')
  }

  /** With an account, not with the phone alone. */
  get isLogined(): boolean {
    return LoginHelper.isAccountLogin
  }

  get verifyState(): UserVerifyState {
    const review = this.userInfo?.avatarReview ?? 0
    if (review === 0 || review === 50) return UserVerifyState.pass
    return review === 20 || review === 21 ? UserVerifyState.refuse : UserVerifyState.inReview
  }

  /** Whether the fan has yet to hear that the avatar was refused. */
  get isShowVerifyPrompt(): boolean {
    return this.verifyState === UserVerifyState.refuse && this.#showVerifyState === null
  }

  setShowVerifyState(): void {
    this.#showVerifyState = true
    void Prefs.setBool(verifyStateKey, true)
  }

  clearShowVerifyState(): void {
    this.#showVerifyState = null
    void Prefs.remove(verifyStateKey)
  }

  async #loadShowVerifyState(): Promise<void> {
    this.#showVerifyState = await Prefs.get(verifyStateKey, 'bool', null).catch(() => null)
  }

  /** After whatever the fan has spent or earned. */
  tryRefreshMyBalance(): void {
    void this.refreshUserInfo()
    this.#retryAfter(retries)
  }

  /** One after the other: all timers of an app that was frozen fire at once. */
  #retryAfter([pause, ...others]: number[]): void {
    clearTimeout(this.#retry)
    if (pause === undefined) return
    this.#retry = setTimeout(() => {
      if (others.length === 0 && !this.#isUpToDate) this.#doubt()
      this.loadMissing()
      this.#retryAfter(others)
    }, pause)
  }

  /** What has failed to load: at the start, or after the fan has spent or earned something. */
  readonly loadMissing = (): void => {
    // The next login loads everything.
    if (!Login.isLogined) return
    if (!this.#isUpToDate) void this.refreshUserInfo({ noLogin: true })
    if (!this.#hasOwnedAlarms) void this.tryRefreshOwnedAlarms({ noLogin: true })
  }

  /** What `spend` takes the price from. */
  purse(kind: Currency): Purse {
    let isLoaded = false
    return {
      // Who asks while it loads, as a retry does, takes nothing from its answer.
      count: () => ((isLoaded ? this.#isKnown : this.#isUpToDate) ? this[kind] : null),
      load: () => {
        this.#doubt()
        isLoaded = true
        return this.refreshUserInfo({ noLogin: true })
      },
    }
  }

  /** What is shown may be from before a purchase: only the next answer tells. */
  #doubt(): void {
    this.#askedBeforeSpending = this.#asked
    this.notifyListeners()
  }

  /** No question has followed the newest answer. */
  get #isUpToDate(): boolean {
    return this.userInfo !== null && this.#answered === this.#asked
  }

  readonly #forget = () => {
    this.userInfo = null
    this.energy = 0
    this.coin = 0
    this.ownedAlarms.clear()
    this.#hasOwnedAlarms = false
    this.notifyListeners()
  }

  /** A failure changes nothing, nor does what answers after something newer. */
  async refreshUserInfo({ noLogin = false } = {}): Promise<HttpResult<UserInfo>> {
    const asked = ++this.#asked
    const result = await UserRequest.userInfo({ noLogin })
    if (!result.success || result.data === null) {
      LogUtil.error({ tag, msg: `refreshUserInfo(), ${result.errMsg}` })
      return result
    }
    if (asked < this.#answered) return result
    this.#answered = asked
    this.userInfo = result.data
    for (const info of result.data.balanceInfo ?? []) {
      if (info?.type === 'energy') this.energy = Math.trunc(info.balance ?? 0)
      if (info?.type === 'coin') this.coin = info.balance ?? 0
    }
    SafeNotify.notify0(() => EasyEvents.notify({ name: 'user_info', payload: this }))
    SafeNotify.notify0(() => this.notifyListeners())
    return result
  }

  alarmAsset(id: string): AlarmClock | null {
    return this.ownedAlarms.get(id) ?? null
  }

  /** `addClock` was bought just now and counts as owned at once. */
  tryRefreshOwnedAlarms({
    addClock = null,
    noLogin = false,
  }: {
    addClock?: AlarmClock | null
    noLogin?: boolean
  } = {}): Promise<void> {
    if (addClock !== null) {
      this.#askedBeforeBuying = this.#alarmsAsked
      this.ownedAlarms.set(
        String(addClock.id),
        Object.assign(AlarmClock.fromJson(addClock.toJson()), { owned: true }),
      )
      this.notifyListeners()
    }
    return this.#loadOwnedAlarms(noLogin)
  }

  async #loadOwnedAlarms(noLogin: boolean): Promise<void> {
    const asked = ++this.#alarmsAsked
    const { code, data } = await new AlarmClockRepository().getMyAlarmAssets({ page: 0, noLogin })
    if (code !== 0 || asked < this.#alarmsAnswered) return
    this.#alarmsAnswered = asked
    this.#hasOwnedAlarms = true
    const assets = data?.list ?? []
    // The server may not know yet what was bought just now.
    if (assets.length > 0 && asked > this.#askedBeforeBuying) this.ownedAlarms.clear()
    for (const { alarmInfo, detailBack } of assets) {
      if (alarmInfo === null) continue
      alarmInfo.detailBack = detailBack
      this.ownedAlarms.set(String(alarmInfo.id), alarmInfo)
    }
    LogUtil.log({
      tag,
      msg: `tryRefreshOwnedAlarms ${this.ownedAlarms.size}--${[...this.ownedAlarms.keys()]}`,
    })
    this.notifyListeners()
  }

  async #changeName(nickname: string): Promise<boolean> {
    const result = await TopicApi.requestChangeName(nickname)
    if (result.failed) return refused(result, 122000, '您提交的昵称有不合法的字符')
    await this.refreshUserInfo()
    return true
  }

  async #changeAvatar(path: string): Promise<boolean> {
    const result = await TopicApi.requestChangeAvatar(path)
    if (result.failed) return refused(result, 124000, '一天只能修改一次头像，请明天再来吧')
    this.clearShowVerifyState()
    await this.refreshUserInfo()
    return true
  }
}

function refused(result: HttpResult<unknown>, known: number, reason: string): false {
  tellFailure(result, { [known]: reason }, K.server_error_tip)
  return false
}
