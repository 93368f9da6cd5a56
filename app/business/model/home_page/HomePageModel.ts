import { HomePageRequest } from '#business/api/home_page/HomePageRequest.ts'
import type { HomePageDataV1 } from '#business/bean/home_page/HomePageDataV1.ts'
import { failureText } from '#common/http/tellFailure.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

const tag = 'HomePageModel'

/** What the home tab shows of banners, alarms, videos and wallpapers. */
export class HomePageModel extends ChangeNotifier {
  /** The last good answer. */
  data: HomePageDataV1 | null = null
  /** Why the newest load brought nothing; null also when the fan closed a login. */
  failure: string | null = null
  /** There is nothing to show, because the fan closed a login. */
  isLoginClosed = false
  /** Whether the first load is over, however it went. */
  hasAnswered = false
  readonly #loadInTime = AsyncLimitCall.wrap(() => this.#load(), true)
  #refreshing: Promise<boolean> | null = null

  /** Answers true after 5 seconds; what arrives later still shows. Who asks meanwhile gets the same answer. */
  refreshData(): Promise<boolean> {
    this.#refreshing ??= this.#refresh().finally(() => {
      this.#refreshing = null
    })
    return this.#refreshing
  }

  async #refresh(): Promise<boolean> {
    const success = await this.#loadInTime()
    if (!this.hasAnswered) {
      this.hasAnswered = true
      this.notifyListeners()
    }
    return success
  }

  async #load(): Promise<boolean> {
    LogUtil.info({ tag, msg: 'loadingData(), start' })
    const result = await HomePageRequest.homePageData()
    const isMissing = result.failed || result.data === null
    this.failure = isMissing ? failureText(result) : null
    this.isLoginClosed = result.isLoginClosed && this.data === null
    if (isMissing) {
      // Who waits before an empty tab hears of it, however late.
      if (this.data === null) KToast.show(this.failure)
      LogUtil.error({ tag, msg: `loadingData(), 返回错误:${result.errMsg}` })
      this.notifyListeners()
      return false
    }
    this.data = result.data
    this.notifyListeners()
    return true
  }
}
