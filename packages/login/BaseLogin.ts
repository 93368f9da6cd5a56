import { type HostPort, isJsonObject, type JsonObject } from '#platform'
import type { LoginState } from './LoginState.ts'
import { type LoginType, loginTypeOf } from './LoginType.ts'
import { outcomeOf, type PayState } from './PayState.ts'

export const methodChannel = 'com.vendra.login/method'
const eventChannel = 'com.vendra.login/event'

/** The proof is the phone's: a JSON text for a device login, else an authorisation code. */
export type OnNativeLogin = (type: LoginType, state: LoginState, proof: string) => void

/** The phone's half of the login; its outcomes arrive as events. */
export class BaseLogin {
  protected readonly host: HostPort
  readonly #onLogin: OnNativeLogin

  constructor(host: HostPort, onLogin: OnNativeLogin, onPayCompleted: (state: PayState) => void) {
    this.host = host
    this.#onLogin = onLogin
    host.listen(eventChannel, null, (event) => {
      if (!isJsonObject(event)) return
      if (event.option === 0) this.tellLogin(event, '')
      if (event.option === 1) onPayCompleted(outcomeOf(event.state))
    })
  }

  protected tellLogin({ type, state, result }: JsonObject, withoutProof: string): void {
    this.#onLogin(loginTypeOf(type), outcomeOf(state), typeof result === 'string' ? result : withoutProof)
  }

  async init(type: LoginType, appId: string, checkSignature: boolean): Promise<unknown> {
    return this.host.invoke(methodChannel, 'init', { type, appId, checkSignature })
  }

  async login(type: LoginType): Promise<void> {
    await this.host.invoke(methodChannel, 'login', { type })
  }

  async isInstalled(type: LoginType): Promise<boolean> {
    return (await this.host.invoke(methodChannel, 'isInstalled', { type })) === true
  }

  async pay(params: Readonly<Record<string, string | null>>): Promise<void> {
    await this.host.invoke(methodChannel, 'pay', params)
  }
}
