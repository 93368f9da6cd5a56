import { TopicApi } from '#business/api/community/TopicApi.ts'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { serviceLocator } from '#platform'

/** The newest posts of the whole community. */
export class TopicMainModel {
  readonly mainList = new ListState(
    pagedList(
      (page) => TopicApi.getTopicsMainList(page),
      (posts) => posts,
      {
        untilEmpty: true,
        showsEmptyList: true,
        keyOf: ({ id }) => id,
      },
    ),
    {
      onRefreshAction: () => {
        void serviceLocator.get(TopicHotModel).loadCenterData()
        void serviceLocator.get(TopicMessageModel).refreshUnread()
      },
    },
  )

  start(): void {
    void this.mainList.refresh()
  }

  dispose(): void {
    this.mainList.dispose()
  }
}
