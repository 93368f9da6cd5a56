import { StarInfoRequest } from '#business/api/star_info/StarInfoRequest.ts'
import type { StarOverviewBean } from '#business/bean/star_info/StarOverviewBean.ts'
import { ChangeNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

const placeholders = 4

/** The stars of the harbour. */
export class StarOverviewModel extends ChangeNotifier {
  /** Null until the first list has arrived. */
  idols: readonly StarOverviewBean[] | null = null

  /** How many cards there are to show, also while nobody is known yet. */
  get starCount(): number {
    return this.idols?.length ?? placeholders
  }

  async loadStarOverview(): Promise<boolean> {
    const result = await StarInfoRequest.getStarOverviewList()
    if (result.failed || result.data === null) {
      LogUtil.error({ tag: 'StarOverviewModel', msg: `loadStarOverview(), error:${result.errMsg}` })
      return false
    }
    this.idols = result.data.idols
    this.notifyListeners()
    return true
  }
}
