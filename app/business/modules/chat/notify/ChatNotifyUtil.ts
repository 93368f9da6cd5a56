import type { ChatContactItem } from '#business/model/chat/ChatContactItem.ts'
import { ChatModelHolder } from '#business/model/chat/ChatModelHolder.ts'
import type { Life } from '#platform'
import { ChatNotifyBar } from './ChatNotifyBar.tsx'

export class ChatNotifyUtil {
  /** Announces every conversation that the chat's model chooses, whatever page is open. */
  static observe(life: Life): void {
    const { model } = ChatModelHolder
    let announced: ChatContactItem | null = null
    const look = () => {
      const { notifyContact } = model
      if (notifyContact === null || notifyContact === announced) return
      announced = notifyContact
      // A second one while another is up comes with the next load.
      if (ChatNotifyBar.show(notifyContact)) model.notifyCompleted()
    }
    life.onEnd(model.addListener(look))
    look()
  }
}
