import type { HttpResult } from '#common/http/HttpResult.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** The answer to one request, for a page that shows one record; `AnswerLayout` shows it. The newest load wins. */
export class Answer<T> extends ChangeNotifier {
  /** What came last; a load that fails leaves it. */
  data: T | null = null
  isLoading = false
  /** The newest load brought nothing. */
  hasFailed = false
  readonly #request: () => Promise<HttpResult<T>>
  #newest = 0

  constructor(request: () => Promise<HttpResult<T>>) {
    super()
    this.#request = request
  }

  /** Answers whether it brought something. */
  load = async (): Promise<boolean> => {
    const load = ++this.#newest
    this.isLoading = true
    this.notifyListeners()
    const data = await this.#ask()
    if (this.isDisposed || load !== this.#newest) return data !== null
    this.isLoading = false
    this.hasFailed = data === null
    this.data = data ?? this.data
    this.notifyListeners()
    return data !== null
  }

  /** A load that the fan asked for: where the old data stays, a message says that it failed. */
  refresh = async (): Promise<boolean> => {
    const success = await this.load()
    if (!success && this.data !== null && !this.isDisposed) KToast.show(K.server_error_tip)
    return success
  }

  async #ask(): Promise<T | null> {
    try {
      const result = await this.#request()
      return result.failed ? null : result.data
    } catch (error) {
      LogUtil.error({ tag: 'Answer', msg: `load(), ${error}` })
      return null
    }
  }
}
