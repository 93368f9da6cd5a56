import type { ChatContactItem } from '#business/model/chat/ChatContactItem.ts'
import { ChatModelConvert } from '#business/model/chat/ChatModelConvert.ts'
import { ChatModelHolder } from '#business/model/chat/ChatModelHolder.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { OverlayManager } from '#common/overlay/OverlayManager.ts'
import { GlobalRouteObserver } from '#common/route/GlobalRouteObserver.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { ChatRoute } from '../ChatRoute.ts'
import styles from './ChatNotifyBar.module.css'

const key = 'ChatNotifyBar'

/** The card at the screen's upper edge that says who wrote. It leaves after 5 seconds, or with any page that opens or closes. */
export class ChatNotifyBar {
  static #timer: ReturnType<typeof setTimeout> | null = null

  /** False while another one is up. */
  static show(contact: ChatContactItem): boolean {
    if (ChatNotifyBar.#timer !== null) return false
    const starNpcId = contact.chatStar.npcId ?? ''
    const { topicId } = contact.lastTopic
    ReportHolder.homePage().showChatNotify(starNpcId, topicId)
    const openChat = () => {
      ReportHolder.homePage().clickChatNotify(starNpcId, topicId)
      ReportHolder.chatMsgPage().init(2, starNpcId)
      ChatNotifyBar.#close()
      ChatRoute.showChatPage({ starNpcId, topicId })
    }
    OverlayManager.show({
      key,
      builder: () => <Card contact={contact} onTap={openChat} onClose={ChatNotifyBar.#close} />,
    })
    ChatNotifyBar.#timer = setTimeout(ChatNotifyBar.#close, 5000)
    GlobalRouteObserver.instance.addListener(ChatNotifyBar.#close)
    return true
  }

  static readonly #close = () => {
    GlobalRouteObserver.instance.removeListener(ChatNotifyBar.#close)
    clearTimeout(ChatNotifyBar.#timer ?? undefined)
    ChatNotifyBar.#timer = null
    OverlayManager.close({ key })
  }
}

interface Props {
  contact: ChatContactItem
  onTap: () => void
  onClose: () => void
}

function Card({ contact, onTap, onClose }: Props) {
  const { chatStar, lastTopic } = contact
  return (
    <div className={styles.card} role="status">
      <button type="button" className={styles.open} onClick={onTap}>
        <UserAvatar url={chatStar.avatar} size={51} />
        <span className={styles.words}>
          <span style={UIFontConfig.chatNotifyTitle}>{chatStar.finalStarName}</span>
          <span style={UIFontConfig.chatNotifyText}>{ChatModelHolder.model.lastMsg(contact)}</span>
        </span>
        <time className={styles.time} style={UIFontConfig.chatNotifyTime}>
          {ChatModelConvert.toRelativeTime(lastTopic.startAt ?? 0)}
        </time>
      </button>
      <button type="button" className={styles.close} aria-label="关闭消息" onClick={onClose}>
        <svg width="24" height="24" aria-hidden="true">
          <path d="M8 8l8 8M16 8l-8 8" />
        </svg>
      </button>
    </div>
  )
}
