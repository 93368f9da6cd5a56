import { type ClassOf, serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { ChatListModel } from './chat/ChatListModel.ts'
import { HomePageModel } from './HomePageModel.ts'
import { HomeTablePageState } from './HomeTablePageState.ts'
import { LotteryFreeModel } from './LotteryFreeModel.ts'
import { StarOverviewModel } from './StarOverviewModel.ts'
import { TopicHotModel } from './TopicHotModel.ts'
import { TopicMessageModel } from './TopicMessageModel.ts'
import { UserModel } from './UserModel.ts'

/** The models that every page may read, in the order in which they start. They enter the first script: keep them small. */
const models: readonly (ClassOf<unknown> & (new () => object))[] = [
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

/** Each is made at its first use. */
export function registerAppModels(): void {
  for (const Model of models) serviceLocator.registerLazySingleton(Model, () => new Model())
}

/** They start with the first main page: before it there is no fan to ask the server about. */
export function startAppModels(): void {
  if (started) return
  started = true
  for (const Model of models) {
    const model = serviceLocator.get(Model)
    if (typeof model === 'object' && model && 'start' in model && typeof model.start === 'function')
      model.start()
  }
}
