import { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { Login } from '#login'
import { ChangeNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** The answer to one request, for a page that shows one record; `AnswerLayout` shows it. The newest load wins. */
export class Answer<T> extends ChangeNotifier {
  /** What came last; a load that fails leaves it. */
  data: T | null = null
  isLoading = false
  /** Why the newest load brought nothing; null when it went well. */
  failure: HttpResult<T> | null = null
  readonly #request: () => Promise<HttpResult<T>>
  #newest = 0

  constructor(request: () => Promise<HttpResult<T>>) {
    super()
    this.#request = request
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#onFan)
    super.dispose()
  }

  get hasFailed(): boolean {
    return this.failure !== null
  }

  /** There is nothing to show, and nothing on its way. */
  get isMissing(): boolean {
    return this.data === null && this.hasFailed && !this.isLoading
  }

  /** For what a fan has: whoever logs in next sees nothing of it, and gets an answer of their own. */
  loadForEachFan(): void {
    Login.fanChange.addListener(this.#onFan)
    void this.load()
  }

  readonly #onFan = () => {
    if (!Login.isLogined) return
    this.data = null
    void this.load()
  }

  /** Answers whether it brought something. */
  load = async (): Promise<boolean> => (await this.#load()).data !== null

  /** A load that the fan asked for: where the old data stays, a message says that it failed. */
  refresh = async (): Promise<boolean> => {
    const result = await this.#load()
    if (result.data === null && this.data !== null && !this.isDisposed) tellFailure(result)
    return result.data !== null
  }

  async #load(): Promise<HttpResult<T>> {
    const load = ++this.#newest
    this.isLoading = true
    this.notifyListeners()
    const result = await this.#ask()
    if (this.isDisposed || load !== this.#newest) return result
    this.isLoading = false
    this.failure = result.data === null ? result : null
    this.data = result.data ?? this.data
    this.notifyListeners()
    return result
  }

  /** Data comes with success alone. */
  async #ask(): Promise<HttpResult<T>> {
    try {
      const result = await this.#request()
      return result.failed ? result.asFailure : result
    } catch (error) {
      LogUtil.error({ tag: 'Answer', msg: `load(), ${error}` })
      return new HttpResult()
    }
  }
}
