import { TopicApi } from '#business/api/community/TopicApi.ts'
import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { ChangeNotifier } from '#platform'

/** The topics that everybody talks about, the hottest first. */
export class TopicHotModel extends ChangeNotifier {
  hotTopicList: readonly TopicItemBean[] = []

  start(): void {
    void this.loadCenterData()
  }

  /** A failure leaves those that are there. */
  async loadCenterData(): Promise<HttpResult<TopicItemBean[]>> {
    const result = await TopicApi.getHotTopics()
    if (result.data !== null) this.hotTopicList = result.data
    this.notifyListeners()
    return result
  }
}
