import { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** Answers the whole list to show from now on, or why its next page is lost; null where nobody knows. */
export type PageLoader<T> = () => Promise<readonly T[] | HttpResult<unknown> | null>

/** An answer that takes longer is worth a word. */
const patience = 300

/** Full-screen pages that go on: arriving at the last one asks for more, and so does each drag past it, aloud. */
export abstract class GrowingPager<T> extends ChangeNotifier {
  readonly #loadPage: PageLoader<T>
  #isLoading = false
  /** The fan has dragged on, and waits to hear what comes of it. */
  #isAsked = false

  constructor(loadPage: PageLoader<T> | null) {
    super()
    this.#loadPage = loadPage ?? (async () => [])
  }

  protected abstract get hasNext(): boolean
  protected abstract take(items: readonly T[]): void

  /** The fan drags on at the last page. */
  onPastEnd(): void {
    if (this.hasNext) return
    this.#isAsked = true
    if (this.#isLoading) return void KToast.show(K.loading)
    const timer = setTimeout(() => this.isDisposed || KToast.show(K.loading), patience)
    void this.loadMore().finally(() => clearTimeout(timer))
  }

  protected async loadMore(): Promise<void> {
    if (this.#isLoading || this.hasNext) return
    this.#isLoading = true
    const items = await this.#loadPage().catch((error: unknown) => {
      LogUtil.error({ tag: 'GrowingPager', msg: `no more pages: ${error}` })
      return null
    })
    const isAsked = this.#isAsked
    this.#isLoading = false
    this.#isAsked = false
    if (this.isDisposed) return
    const isLost = items === null || items instanceof HttpResult
    if (!isLost && items.length > 0) this.take(items)
    if (!isAsked || this.hasNext) return
    if (isLost) tellFailure(items ?? new HttpResult())
    else KToast.show(K.no_more_content)
  }
}
