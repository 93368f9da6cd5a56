import { LoginHelper } from '#common/login/LoginHelper.ts'
import { rememberFan } from '#common/login/rememberFan.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { Login, LoginState } from '#login'
import {
  isJsonObject,
  isSafeAddress,
  localFiles,
  type Readable,
  type TransportOptions,
  transport,
  type ValueOf,
} from '#platform'
import { K } from '#resources/lang/K.ts'
import { settings } from '#settings'
import { DebugSettings } from '#system/utils/DebugSettings.ts'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { PkgInfo } from '#system/utils/PkgInfo.ts'
import { redact } from '#system/utils/redact.ts'
import { serverHost } from '#system/utils/serverHost.ts'
import { ReportHelper } from '#tellus'
import { encodeForm, type Form } from './encodeForm.ts'
import { HttpResult } from './HttpResult.ts'
import { loginClosed } from './loginClosed.ts'
import { loginInstead } from './loginInstead.ts'

/** What a 401 leads to. */
interface LoginOptions {
  /** Title of the login dialog, should the server ask for an account. */
  title?: string
  /** After a forced login the request is not sent again; its result says so. */
  noRepeatRequest?: boolean
  /** The request never starts a login itself. */
  noLogin?: boolean
}

export interface RequestOptions extends LoginOptions {
  headers?: Record<string, string>
}

interface GetOptions extends RequestOptions {
  /** Like a POST it does something, or begins to: it is not repeated for another account. */
  isDeed?: boolean
}

interface Sent {
  method: 'GET' | 'POST'
  url: string
  params: Form
  headers: Record<string, string>
  body: BodyInit | null
}

interface Call<R extends Readable> extends Sent {
  type: R
  isDeed: boolean
  /** Null when a 401 is an ordinary failure. */
  login: LoginOptions | null
  /** Asked once more because of a deed. A fan who likes on and on would else never get the next page. */
  isRepeated?: boolean
}

/** Who was logged in when a request went out. */
interface Asker {
  token: string | null
  uid: number | null
  isStillHere: () => boolean
}

const form = { 'content-type': 'application/x-www-form-urlencoded' }
const timeouts = { headTimeout: 25_000, chunkTimeout: 20_000 }
/** For an answer that trickles. */
const longestRequest = 60_000

/** A file of the web; rejects where there is none. */
export async function fetchFile(url: string, options: TransportOptions = timeouts): Promise<Response> {
  const response = await transport(url, options)
  if (!response.ok) throw new Error(`HTTP status ${response.status}`)
  // So answer a server that is being mended and a company's proxy, for whatever was asked.
  const isPage = response.headers.get('content-type')?.toLowerCase().startsWith('text/html')
  if (isPage) throw new Error('A web page in place of the file')
  return response
}

/** The one way to the REST server. */
export class HttpRequest {
  static #instance: HttpRequest | null = null

  /** The shared client, made on its first use. */
  static getInstance(): HttpRequest {
    HttpRequest.#instance ??= new HttpRequest()
    return HttpRequest.#instance
  }

  static get platform(): 'android' | 'ios' {
    return DeviceInfo.isAndroid ? 'android' : 'ios'
  }

  /** Goes with every request, after its own parameters. */
  static async publicQueryParameters() {
    const questions = [
      PkgInfo.packageName,
      PkgInfo.version,
      ReportHelper.getCurrentChannelId,
      DeviceInfo.deviceModel,
    ]
    const [aid, ver, ch, os_ver] = await Promise.all(questions.map(told))
    return { aid, ver, ch, os: HttpRequest.platform, os_ver }
  }

  readonly #host = serverHost({
    release: settings.apiHost,
    test: settings.apiTestHost,
    preRelease: settings.apiPreReleaseHost,
  })
  /** How many deeds have ended. */
  #deeds = 0

  get<R extends Readable>(
    url: string,
    type: R,
    params: Form = {},
    { headers = {}, isDeed = false, ...login }: GetOptions = {},
  ) {
    return this.#request({ method: 'GET', url, type, params, headers, body: null, isDeed, login })
  }

  post<R extends Readable>(
    url: string,
    type: R,
    postData: Form = {},
    { headers = {}, params = {}, ...login }: RequestOptions & { params?: Form } = {},
  ) {
    const sent = { params, headers: { ...form, ...headers }, body: encodeForm(postData) }
    return this.#request({ method: 'POST', url, type, ...sent, isDeed: true, login })
  }

  /** Never leads to a login. */
  postWithMultiPart<R extends Readable>(url: string, type: R, body: FormData) {
    const sent = { params: {}, headers: {}, body }
    return this.#request({ method: 'POST', url, type, ...sent, isDeed: true, login: null })
  }

  /** Posts a JSON body to the ad partners, who get no token, and answers the text; a failure rejects. */
  async postOCPX(url: string, params: Form, body: Uint8Array<ArrayBuffer>): Promise<string> {
    const headers = { 'content-type': 'application/json; charset=utf-8' }
    const response = await this.#send({ method: 'POST', url, params, headers, body }, null)
    if (!response.ok) throw new Error(`HTTP status ${response.status}`)
    return response.text()
  }

  /**
   * Saves a file, without the token. It may take as long as its pieces keep coming; of a failed download, whose status
   * is -1, nothing is left.
   */
  async download(
    url: string,
    savePath: string,
  ): Promise<Pick<Response, 'status' | 'statusText' | 'headers'>> {
    try {
      const response = await fetchFile(url)
      await localFiles.write(savePath, response.body ?? '')
      return response
    } catch (error) {
      LogUtil.error({ tag: 'download', msg: `${error}` })
      return { status: -1, statusText: `${error}`, headers: new Headers() }
    }
  }

  async #request<R extends Readable>(call: Call<R>): Promise<HttpResult<ValueOf<R>>> {
    const deeds = this.#deeds
    try {
      const asker = await currentAsker()
      const response = await this.#send(call, asker.token)
      const text = await response.text()
      const body: unknown = text === '' ? null : JSON.parse(text)
      if (DebugSettings.isOpenDebugLog) {
        LogUtil.log({ tag: 'HttpRequest', msg: `[Response] ${redact(body)}` })
      }
      if (response.status === 401 && call.login) {
        return await this.#forceLogin(call, call.login, asker, isJsonObject(body) && body.code === 100402)
      }
      // Another fan has come meanwhile, and hears nothing of the one before.
      if (!call.isDeed && asker.uid !== LoginHelper.uid) return await this.#request(call)
      // The answer may be from before what the fan has done meanwhile.
      if (!call.isDeed && !call.isRepeated && deeds !== this.#deeds) {
        return await this.#request({ ...call, isRepeated: true })
      }
      if (!response.ok) throw new Error(`HTTP status ${response.status}`)
      const envelope = envelopeOf(body)
      if (!envelope) return new HttpResult<ValueOf<R>>({ code: response.status, errMsg: K.server_error_tip })
      const { code, msg, data } = envelope
      return new HttpResult<ValueOf<R>>({
        code,
        success: code === 0,
        errMsg: code === 0 ? msg : msg || K.server_error_tip,
        data: data === null ? null : (call.type.fromJson(data) as ValueOf<R>),
      })
    } catch (error) {
      LogUtil.error({ tag: 'HttpRequest', msg: `${call.method} ${call.url}, ${error}` })
      return new HttpResult<ValueOf<R>>({ code: -1, errMsg: explained(error) })
    } finally {
      // One without an answer may have reached the server, too.
      if (call.isDeed) this.#deeds++
    }
  }

  async #send({ method, url, params, headers, body }: Sent, token: string | null): Promise<Response> {
    const address = new URL(/^https?:/i.test(url) ? url : `${this.#host}${url}`)
    const query = encodeForm({ ...params, ...(await HttpRequest.publicQueryParameters()) })
    address.search = address.search === '' ? query : `${address.search}&${query}`
    const place = `${address.origin}${address.pathname}`
    LogUtil.log({
      tag: 'HttpRequest',
      msg: `[${method}],[${place}],[${redact(params)}],[${redact(headers)}]`,
    })
    return transport(address.href, {
      method,
      headers: token && isOurs(address) ? { ...headers, authorization: token } : headers,
      body,
      // A browser may let a request wait for an unanswered one of the same address.
      cache: 'no-store',
      signal: AbortSignal.timeout(longestRequest),
      ...timeouts,
    })
  }

  /** Logs in, then repeats the request once, but no deed for another account; the outcome is the request's. */
  #forceLogin<R extends Readable>(
    call: Call<R>,
    { title, noRepeatRequest, noLogin }: LoginOptions,
    asker: Asker,
    needsAccount: boolean,
  ): Promise<HttpResult<ValueOf<R>>> {
    return new Promise((resolve) => {
      const cancel = () => resolve(new HttpResult({ code: loginClosed, errMsg: 'login canceled' }))
      const finish = () => {
        if (noRepeatRequest) resolve(new HttpResult({ code: loginInstead, errMsg: 'login Success' }))
        else if (!call.isDeed || asker.isStillHere()) resolve(this.#request({ ...call, login: null }))
        else if (LoginHelper.isAccountLogin) cancel()
        // No dialog told the fan that the account is gone.
        else resolve(new HttpResult({ code: 401, errMsg: K.login_lost_tip }))
      }
      const logIn = () => {
        if (noLogin) return false
        if (needsAccount) {
          const callback = (success: boolean) => (success ? finish() : cancel())
          return LoginHelper.showLoginUI({ title, source: 13, callback })
        }
        const hadAccount = LoginHelper.isAccountLogin
        return LoginHelper.loginDevice({
          force: true,
          listener: (_type, state) => {
            // Else their coins and orders would seem gone.
            if (state === LoginState.success && hadAccount) KToast.show(K.login_lost_tip)
            if (state === LoginState.success) finish()
            else if (state !== LoginState.unsafe) cancel()
            else if (!LoginHelper.showLoginUI({ cancelable: false, callback: finish })) cancel()
          },
        })
      }
      // A login that ended while the request was under way must not be undone by another.
      const isNewLogin = Login.isLogined && Login.token !== asker.token
      if (isNewLogin && (LoginHelper.isAccountLogin || !needsAccount)) finish()
      else if (!logIn()) cancel()
    })
  }
}

/** What the phone has yet to answer, and what goes without it. */
const asked = new Map<() => Promise<string | null>, Promise<string | null>>()

/** Null from a phone that refuses or is silent. Until it answers, nobody waits for the same a second time. */
function told(ask: () => Promise<string | null>): Promise<string | null> {
  const waiting = asked.get(ask)
  if (waiting) return waiting
  const answer = ask().finally(() => asked.delete(ask))
  const inTime = FutureUtil.told(answer, null)
  asked.set(ask, inTime)
  return inTime
}

/**
 * Waits for the login of the last run. A request without its token would be answered 401, and the login after
 * that would cost the fan the account.
 */
async function currentAsker(): Promise<Asker> {
  await Login.loaded
  const { token, uid } = LoginHelper
  return { token, uid, isStillHere: rememberFan() }
}

function explained(error: unknown): string {
  if (error instanceof DOMException && error.name === 'TimeoutError') return '网络超时，请稍后重试'
  // So does each browser say that no answer came, or not all of it.
  if (error instanceof TypeError && /failed to fetch|load failed|network/i.test(error.message))
    return '网络连接失败，请检查网络后重试'
  return K.server_error_tip
}

function envelopeOf(body: unknown): { code: number; msg: string | null; data: unknown } | null {
  if (!isJsonObject(body) || !/^-?\d+$/.test(String(body.code))) return null
  const { code, msg = null, data = null } = body
  return msg === null || typeof msg === 'string' ? { code: Number(code), msg, data } : null
}

/** Whether an address may see the fan's token. */
function isOurs({ href, origin }: URL): boolean {
  const { apiHost, apiTestHost, apiPreReleaseHost, feedbackHost } = settings
  const hosts = [apiHost, apiTestHost, apiPreReleaseHost, feedbackHost]
  return isSafeAddress(href) && hosts.some((host) => new URL(host).origin === origin)
}

/** The shared client's requests, as the endpoints write them. */
export const http = {
  get: ((...args) => HttpRequest.getInstance().get(...args)) as HttpRequest['get'],
  post: ((...args) => HttpRequest.getInstance().post(...args)) as HttpRequest['post'],
  download: ((...args) => HttpRequest.getInstance().download(...args)) as HttpRequest['download'],
}
