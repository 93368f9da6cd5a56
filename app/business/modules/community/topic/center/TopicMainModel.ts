/*
 * Holds the paged list of the community's posts and a flag for a failed first page. Each refresh
 * of the list also asks two shared models for the hot topics and the unread messages, without
 * waiting for either.
 */
import { TopicApi } from '#business/api/TopicApi.ts'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/model/pagedList.ts'
import { TopicHotModel } from '#business/model/TopicHotModel.ts'
import { TopicMessageModel } from '#business/model/TopicMessageModel.ts'
import { ChangeNotifier, serviceLocator } from '#platform'

/** The newest posts of the whole community. */
export class TopicMainModel extends ChangeNotifier {
  /** The last refresh brought nothing: the fan sees that in place of the list. */
  hasFailed = false
  readonly mainList = new ListState(
    pagedList(
      (page) => TopicApi.getTopicsMainList(page),
      (posts) => posts,
      {
        untilEmpty: true,
        showsEmptyList: true,
      },
    ),
    {
      onRefreshAction: () => {
        void serviceLocator.get(TopicHotModel).loadCenterData()
        void serviceLocator.get(TopicMessageModel).refreshUnread()
      },
      onDataLoaded: () => this.#setFailed(false),
      // Later pages do not count: if page 3 fails, hasFailed stays false and the posts already
      // there remain in view. A first page that fails sets it, and the next successful load clears
      // it.
      onLoadedFailed: (page) => page === 1 && this.#setFailed(true),
    },
  )

  start(): void {
    void this.mainList.refresh()
  }

  override dispose(): void {
    // The list is owned here, so it has to go together with the model.
    this.mainList.dispose()
    super.dispose()
  }

  #setFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed
    this.notifyListeners()
  }
}
