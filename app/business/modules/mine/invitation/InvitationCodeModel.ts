import { InviteApi } from '#business/api/mine/InviteApi.ts'
import { failureText } from '#common/http/tellFailure.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'

const refusals: Record<number, string> = {
  600: '请输入正确的邀请码',
  8001: '不能邀请自己哦~',
  8002: '您已经填写过邀请码了~',
}

/** A friend's code on its way to the server. */
export class InvitationCodeModel extends ChangeNotifier {
  state: 'typing' | 'sending' | 'welcome' = 'typing'
  /** As the fan typed it. */
  code = ''

  async verifyCode(): Promise<void> {
    if (this.state === 'sending') return
    const code = this.code.trim()
    if (code === '') return tell('邀请码不能为空哦~')
    this.#turn('sending')
    const result = await InviteApi.record(code)
    const isWelcome = result.code === 0
    this.#turn(isWelcome ? 'welcome' : 'typing')
    // At the lower edge, since the middle says the same in larger letters.
    if (isWelcome) KToast.show('欢迎加入澄悦星港', { inverseColor: true, gravity: 'bottom' })
    else tell(failureText(result, refusals, K.server_error_tip))
  }

  #turn(state: InvitationCodeModel['state']): void {
    this.state = state
    this.notifyListeners()
  }
}

const tell = (text: string | null) => KToast.show(text, { inverseColor: true })
