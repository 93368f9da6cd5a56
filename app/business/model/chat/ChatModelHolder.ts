import { serviceLocator } from '#platform'
import { ChatListModel } from './ChatListModel.ts'

/** The chat's model for code that no view hands it to. */
export class ChatModelHolder {
  static get model(): ChatListModel {
    return serviceLocator.get(ChatListModel)
  }
}
