import { type ClassOf, serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { ChatListModel } from './chat/ChatListModel.ts'
import { TopicHotModel } from './community/TopicHotModel.ts'
import { TopicMessageModel } from './community/TopicMessageModel.ts'
import { HomePageModel } from './home_page/HomePageModel.ts'
import { HomeTablePageState } from './home_page/HomeTablePageState.ts'
import { LotteryFreeModel } from './lottery/LotteryFreeModel.ts'
import { StarOverviewModel } from './star_info/StarOverviewModel.ts'
import { UserModel } from './UserModel.ts'

/** In the order in which they start. */
const models: readonly ClassOf<object>[] = [
  AudioPlayer,
  UserModel,
  TopicHotModel,
  TopicMessageModel,
  HomePageModel,
  ChatListModel,
  LotteryFreeModel,
  StarOverviewModel,
  HomeTablePageState,
]
let started = false

/**
 * They come with the first main page: before it there is no fan to ask the server about, and the launch page's script
 * stays small.
 */
export function startAppModels(): void {
  if (started) return
  started = true
  for (const Model of models) {
    const model = serviceLocator.get(Model)
    if ('start' in model && typeof model.start === 'function') model.start()
  }
}
