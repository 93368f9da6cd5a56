import { type HostPort, isJsonObject } from '#platform'
import { BaseLogin, methodChannel, type OnNativeLogin } from './BaseLogin.ts'
import type { LoginType } from './LoginType.ts'
import type { PayState } from './PayState.ts'

/** An iPhone may also tell a login's outcome by a call of its own. */
export class LoginForIOS extends BaseLogin {
  constructor(host: HostPort, onLogin: OnNativeLogin, onPayCompleted: (state: PayState) => void) {
    super(host, onLogin, onPayCompleted)
    host.setHandler(methodChannel, (method, args) => {
      if (method === 'OnLogin' && isJsonObject(args)) this.tellLogin(args, '{}')
      return null
    })
  }

  override async init(type: LoginType, appId: string, checkSignature: boolean): Promise<unknown> {
    const answer = await super.init(type, appId, checkSignature)
    console.log(`IOS Login Init:${answer}`)
    return answer
  }
}
