import { TopicMessageModel } from '#business/model/TopicMessageModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { NavigatorView, Provide, provideLazily, provideValue, rootNavigator, serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'

/** The models that every page may read. */
const models = [
  provideValue(AudioPlayer, new AudioPlayer()),
  provideLazily(UserModel, () => {
    const user = serviceLocator.registerSingleton(UserModel, new UserModel())
    user.start()
    return user
  }),
  provideLazily(TopicMessageModel, () => serviceLocator.get(TopicMessageModel)),
]

export function MyApp() {
  return (
    <Provide models={models}>
      <NavigatorView navigator={rootNavigator} />
    </Provide>
  )
}
