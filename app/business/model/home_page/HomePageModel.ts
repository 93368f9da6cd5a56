import { HomePageRequest } from '#business/api/home_page/HomePageRequest.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import type { HomePageDataV1 } from '#business/bean/home_page/HomePageDataV1.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'

/** What the home tab shows of banners, alarms, videos and wallpapers. */
export class HomePageModel extends Answer<HomePageDataV1> {
  /** Whether the first load is over, however it went. */
  hasAnswered = false
  #refreshing: Promise<boolean> | null = null

  constructor() {
    super(HomePageRequest.homePageData)
  }

  /** Answers true after 5 seconds; what arrives later still shows. Who asks meanwhile gets the same answer. */
  refreshData(): Promise<boolean> {
    this.#refreshing ??= this.#refresh().finally(() => {
      this.#refreshing = null
    })
    return this.#refreshing
  }

  async #refresh(): Promise<boolean> {
    const success = await FutureUtil.within(5_000, this.load(), true)
    if (!this.hasAnswered) {
      this.hasAnswered = true
      this.notifyListeners()
    }
    return success
  }
}
