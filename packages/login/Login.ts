import {
  ChangeNotifier,
  hostPort,
  type JsonObject,
  jsonObject,
  lifecycle,
  preferences,
  protectedStorage,
} from '#platform'
import { BaseLogin } from './BaseLogin.ts'
import { DefaultLoginRequest, proofForm } from './DefaultLoginRequest.ts'
import { LoginForIOS } from './LoginForIOS.ts'
import { LoginState } from './LoginState.ts'
import { LoginType, loginTypeOf } from './LoginType.ts'
import { PayState } from './PayState.ts'
import type { Result } from './Result.ts'
import { UserInfo } from './UserInfo.ts'

/** `user` is there on success, and may be on `unsafe`. */
export type LoginListener = (type: LoginType, state: LoginState, user: UserInfo | null) => void
export type PayListener = (state: PayState) => void

/** How long the phone may be silent, in milliseconds: about the login of the last run, and about a new one. */
const longestLoad = 10_000
const longestLogin = 30_000
/** How long a login waits until the phone has kept it. */
const longestWrite = 2000

const typeKey = 'sp_login_sdk_login_type'
const userKey = 'sp_login_sdk_user_info'

/** The one owner of the current login: keeps it across starts and tells every outcome to whoever listens. */
export class Login {
  /** Tells at once that another fan is logged in now, or nobody: whoever knows things of the one before forgets them. */
  static readonly fanChange = new ChangeNotifier()
  static #instance: Login | null = null

  static get #it(): Login {
    Login.#instance ??= new Login()
    return Login.#instance
  }

  /** Base address of the login server; set at start-up, before any login. */
  static set host(host: string) {
    Login.#it.#host = host
  }

  /** Settles once the login of the last run is known, or the phone is silent about it; until then nobody is logged in. */
  static get loaded(): Promise<void> {
    return Login.#it.#loaded
  }

  static get isLogined(): boolean {
    return Login.token !== null
  }

  static get token(): string | null {
    return usable(Login.#it.#user?.token)
  }

  /** Whether the login server has yet to answer, or the phone to keep it: an outcome is sure to come. */
  static get isAsking(): boolean {
    return Login.#it.#asked > 0
  }

  static get userInfo(): UserInfo | null {
    return Login.#it.#user
  }

  static get currentLoginType(): LoginType {
    return Login.#it.#type
  }

  static init(type: LoginType, { appId = '', checkSignature = true } = {}): void {
    Login.#it.#phone.init(type, appId, checkSignature).catch((error) => console.error(`Login.init: ${error}`))
  }

  /** The listener hears one outcome: the next, even if it belongs to another login. */
  static login(type: LoginType, { listener = null }: { listener?: LoginListener | null } = {}): void {
    const it = Login.#it
    if (listener) it.#listeners.push({ listener, once: true })
    it.#begun.set(type, it.#turn)
    const fail = (reason: unknown) => {
      console.error(`Login.login: ${reason}`)
      void it.#onLogin(type, LoginState.failed, '')
    }
    clearInterval(it.#silence)
    it.#silence = setInterval(() => {
      // Who is in QQ or WeChat takes their time.
      if (type === LoginType.device || lifecycle.state() === 'foreground') fail('the phone says nothing')
    }, longestLogin)
    it.#phone.login(type).catch(fail)
  }

  static async mobileLogin(
    listener: LoginListener | null,
    { account, password }: { account: string; password: string },
  ): Promise<void> {
    const it = Login.#it
    if (listener) it.#listeners.push({ listener, once: true })
    const turn = it.#turn
    const form = new URLSearchParams({ mobile: account, password })
    await it.#complete(LoginType.weChat, await it.#post('mobile', null, String(form)), turn)
  }

  static isInstalled(type: LoginType): Promise<boolean> {
    return Login.#it.#phone.isInstalled(type)
  }

  /** Tells no listener. */
  static logout(): void {
    Login.#it.#become(LoginType.none, null)
  }

  static pay(params: Readonly<Record<string, string | null>>, listener: PayListener | null = null): void {
    const it = Login.#it
    if (listener) it.#payListeners.push(listener)
    it.#phone.pay(params).catch((error) => {
      console.error(`Login.pay: ${error}`)
      it.#tellPay(PayState.failed)
    })
  }

  static registerListener(listener: LoginListener): void {
    Login.#it.#listeners.push({ listener, once: false })
  }

  static unregisterListener(listener: LoginListener): void {
    const it = Login.#it
    it.#listeners = it.#listeners.filter((each) => each.listener !== listener)
  }

  static unregisterPayListener(listener: PayListener): void {
    const it = Login.#it
    it.#payListeners = it.#payListeners.filter((each) => each !== listener)
  }

  readonly #phone: BaseLogin
  readonly #os: string
  readonly #request = new DefaultLoginRequest()
  readonly #loaded: Promise<void>
  #stored: Promise<void>
  #host = ''
  #type: LoginType = LoginType.none
  #user: UserInfo | null = null
  /** The login of this run counts, also while the one of the last run is still being read. */
  #changed = false
  #asked = 0
  /** A new one begins with each logout and each account's login. What began before must not undo them. */
  #turn = 0
  #silence: ReturnType<typeof setInterval> | undefined
  /** The turn in which the phone was asked for a login. */
  readonly #begun = new Map<LoginType, number>()
  #listeners: { listener: LoginListener; once: boolean }[] = []
  #payListeners: PayListener[] = []

  private constructor() {
    const host = hostPort()
    const Phone = host.platform === 'ios' ? LoginForIOS : BaseLogin
    this.#os = host.platform === 'android' ? 'android' : 'ios'
    this.#phone = new Phone(
      host,
      (type, state, proof) => void this.#onLogin(type, state, proof),
      (state) => this.#tellPay(state),
    )
    this.#loaded = new Promise((resolve) => {
      setTimeout(resolve, longestLoad)
      this.#load()
        .catch((error) => console.error(`Login: the stored login is lost, ${error}`))
        .finally(resolve)
    })
    this.#stored = this.#loaded
    // The phone may have had no room for it, or have taken its files away.
    lifecycle.onChange((state) => {
      if (state === 'foreground' && (this.#changed || this.#user)) this.#keep()
    })
  }

  async #load(): Promise<void> {
    const type = loginTypeOf(preferences.get(typeKey))
    let stored = await protectedStorage.read(userKey)
    // Earlier versions kept the record, token and all, in the plain preferences.
    const plain = preferences.get(userKey)
    if (stored === null && typeof plain === 'string') {
      stored = plain
      await protectedStorage.write(userKey, plain)
    }
    if (plain !== null) preferences.remove(userKey)
    const user = stored ? UserInfo.fromJson(JSON.parse(stored)) : null
    if (this.#changed) return
    this.#type = type
    this.#user = user
  }

  async #onLogin(type: LoginType, state: LoginState, proof: string): Promise<void> {
    clearInterval(this.#silence)
    if (state !== LoginState.success) {
      this.#tell(type, state, null)
      return
    }
    const turn = this.#begun.get(type) ?? this.#turn
    await this.#loaded
    const isAccount = type === LoginType.weChat || type === LoginType.qq
    const token = this.#type === LoginType.device ? usable(this.#user?.token) : null
    let form: string
    try {
      const platform = type === LoginType.qq ? 'qq_app' : 'wx_app'
      const fields: JsonObject = isAccount
        ? { code: proof, platform }
        : jsonObject.fromJson(JSON.parse(proof))
      form = proofForm({ ...fields, os: this.#os })
    } catch (error) {
      console.error(`Login: the phone's proof can't be sent, ${error}`)
      this.#tell(type, LoginState.failed, null)
      return
    }
    await this.#complete(type, await this.#post(isAccount ? 'oauth' : 'device', token, form), turn)
  }

  async #post(way: 'device' | 'oauth' | 'mobile', token: string | null, form: string): Promise<Result> {
    this.#asked++
    const result = await this.#request.onRequest(`${this.#host}/api/auth/v2/login/${way}`, token, form)
    this.#asked--
    return result
  }

  async #complete(type: LoginType, { code, data }: Result, turn: number): Promise<void> {
    const isLogin = code === 0 && usable(data?.token) !== null
    let isCurrent = turn === this.#turn
    if (isCurrent && isLogin) {
      this.#become(type, data)
      // Who ends the app as the next page comes must not have to log in again.
      if (type !== LoginType.device) await this.#written()
      isCurrent = this.#user === data
    }
    if (!isCurrent) {
      this.#tell(type, LoginState.cancel, null)
      return
    }
    const refused = code === 401 || code === 100500
    this.#tell(type, isLogin ? LoginState.success : refused ? LoginState.unsafe : LoginState.failed, data)
  }

  async #written(): Promise<void> {
    this.#asked++
    await Promise.race([this.#stored, new Promise((resolve) => setTimeout(resolve, longestWrite))])
    this.#asked--
  }

  #become(type: LoginType, user: UserInfo | null): void {
    this.#changed = true
    if (type !== LoginType.device) this.#turn++
    const isOther = user?.uid !== this.#user?.uid
    this.#type = type
    this.#user = user
    if (isOther) Login.fanChange.notifyListeners()
    this.#keep()
  }

  /** One after another, so that the store ends with the last login. */
  #keep(): void {
    const type = this.#type
    const user = this.#user
    this.#stored = this.#stored
      .then(async () => {
        if (user) await protectedStorage.write(userKey, JSON.stringify(user))
        else await protectedStorage.remove(userKey)
        if (type === LoginType.none) preferences.remove(typeKey)
        else preferences.set(typeKey, type)
      })
      .catch((error) => console.error(`Login: the login can't be kept, ${error}`))
  }

  #tell(type: LoginType, state: LoginState, user: UserInfo | null): void {
    const told = this.#listeners
    this.#listeners = told.filter(({ once }) => !once)
    for (const { listener } of told) safely(() => listener(type, state, user))
  }

  #tellPay(state: PayState): void {
    const told = this.#payListeners
    this.#payListeners = []
    for (const listener of told) safely(() => listener(state))
  }
}

/** A token that no header can carry would make every request fail. */
function usable(token: string | null | undefined): string | null {
  return token && /^[ -~\x80-\xff]+$/.test(token) ? token : null
}

/** One failing listener keeps no other from hearing the outcome. */
function safely(call: () => void): void {
  try {
    call()
  } catch (error) {
    console.error(`Login: a listener failed, ${error}`)
  }
}
