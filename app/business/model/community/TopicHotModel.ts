import { TopicApi } from '#business/api/TopicApi.ts'
import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { ChangeNotifier } from '#platform'

/** The topics that everybody talks about, the hottest first. */
export class TopicHotModel extends ChangeNotifier {
  hotTopicList: readonly TopicItemBean[] = []

  start(): void {
    void this.loadCenterData()
  }

  /** After a failure there are none. */
  async loadCenterData(): Promise<void> {
    const { success, data } = await TopicApi.getHotTopics()
    this.hotTopicList = (success && data) || []
    this.notifyListeners()
  }
}
