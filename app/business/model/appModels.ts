import { type ClassOf, serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { ChatListModel } from './chat/ChatListModel.ts'
import { TopicHotModel } from './community/TopicHotModel.ts'
import { TopicMessageModel } from './community/TopicMessageModel.ts'
import { HomePageModel } from './HomePageModel.ts'
import { HomeTablePageState } from './HomeTablePageState.ts'
import { LotteryFreeModel } from './LotteryFreeModel.ts'
import { StarOverviewModel } from './StarOverviewModel.ts'
import { UserModel } from './UserModel.ts'

/** The models that every page may read, in the order in which they start. */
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
  for (const Model of models) {
    if (!serviceLocator.isRegistered(Model)) serviceLocator.registerLazySingleton(Model, () => new Model())
  }
}

/**
 * They come with the first main page: before it there is no fan to ask the server about, and the launch page's script
 * stays small.
 */
export function startAppModels(): void {
  if (started) return
  started = true
  registerAppModels()
  for (const Model of models) {
    const model = serviceLocator.get(Model)
    if (typeof model === 'object' && model && 'start' in model && typeof model.start === 'function')
      model.start()
  }
}
