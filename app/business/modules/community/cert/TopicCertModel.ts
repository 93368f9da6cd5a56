import { TopicApi } from '#business/api/community/TopicApi.ts'
import { failureText } from '#common/http/tellFailure.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { isValidPhone } from '#system/utils/isValidPhone.ts'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'

const wrongPhone = '手机号输入错误，请检查'
const wrongCode = '验证码输入错误，请重新输入'

const codeRefusals: Record<number, string> = {
  100001: wrongPhone,
  700: '您获取的验证码尚在有效期内，请勿频繁操作',
  603: '今日验证码获取次数已达上限，明天再来吧',
}
const bindRefusals: Record<number, string> = { 100500: '您输入的手机号或验证码不正确，请检查重试' }

/** Binds a phone number to the fan's account, with a code that the phone receives. */
export class TopicCertModel extends ChangeNotifier {
  #phone = ''
  #code = ''
  errorTips: string | null = null
  /** When the next code may be asked for, in milliseconds of the server's clock. */
  nextCodeAt = 0
  readonly #onBound: () => void

  /** Each answers whether it took. A slow answer still counts when it comes. */
  readonly getAuthCode = AsyncLimitCall.wrap(() => this.#getAuthCode(), false)
  readonly confirm = AsyncLimitCall.wrap(() => this.#confirm(), false)

  constructor(onBound: () => void) {
    super()
    this.#onBound = onBound
  }

  get isConfirmEnable(): boolean {
    return this.#mistake === null
  }

  get #mistake(): string | null {
    if (!isValidPhone(this.#phone)) return wrongPhone
    return this.#code.length === 6 ? null : wrongCode
  }

  setPhone = (phone: string): void => {
    this.#phone = phone
    this.#setError(null)
  }

  setCode = (code: string): void => {
    this.#code = code
    this.#setError(null)
  }

  async #getAuthCode(): Promise<boolean> {
    this.#setError(isValidPhone(this.#phone) ? null : wrongPhone)
    if (this.errorTips !== null) return false
    const result = await TopicApi.requestAuthCode(this.#phone)
    if (result.failed) return this.#refuse(failureText(result, codeRefusals, K.server_error_tip))
    this.nextCodeAt = ServerClock.now() + (NumUtil.integerOf(result.data) ?? 0) * 1000
    this.notifyListeners()
    return true
  }

  async #confirm(): Promise<boolean> {
    this.#setError(this.#mistake)
    if (this.errorTips !== null) return false
    const result = await TopicApi.requestCert(this.#phone, this.#code)
    if (result.failed) return this.#refuse(failureText(result, bindRefusals, K.server_error_tip))
    this.#onBound()
    KToast.show('绑定成功')
    return true
  }

  #refuse(reason: string | null): false {
    if (reason !== null) this.#setError(reason)
    return false
  }

  #setError(text: string | null): void {
    this.errorTips = text
    this.notifyListeners()
  }
}
