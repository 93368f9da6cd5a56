import { serviceLocator } from '#platform'
import { ChatListModel } from '../chat/ChatListModel.ts'
import { TopicMessageModel } from '../community/TopicMessageModel.ts'
import { LotteryFreeModel } from '../lottery/LotteryFreeModel.ts'
import { StarOverviewModel } from '../star_info/StarOverviewModel.ts'
import { TaskDataModel } from '../task/TaskDataModel.ts'
import { HomePageModel } from './HomePageModel.ts'

/** Loads everything that the home tab and the badges on it show. */
export class HomeTablePageState {
  /** False when one of the loads failed; the others show what they brought all the same. */
  async refreshData(): Promise<boolean> {
    const results = await Promise.all([
      serviceLocator.get(HomePageModel).refreshData(),
      serviceLocator.get(ChatListModel).load(),
      serviceLocator.get(LotteryFreeModel).update(),
      serviceLocator
        .get(TaskDataModel)
        .update()
        .then(({ failed }) => !failed),
      serviceLocator.get(StarOverviewModel).loadStarOverview(),
      serviceLocator.get(TopicMessageModel).refreshUnread(),
    ])
    return !results.includes(false)
  }
}
