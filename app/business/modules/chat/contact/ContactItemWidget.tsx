/*
 * Draws one contact as a button with face, name, time and last words. The contact comes from the
 * list, while the unread count and the last words are asked of ChatListModel at render. The row
 * doesn't listen to that model itself: it relies on the list around it, which does, to render it
 * again.
 */
import type { ChatContactItem } from '#business/model/chat/ChatContactItem.ts'
import { ChatListModel } from '#business/model/chat/ChatListModel.ts'
import { ChatModelConvert } from '#business/model/chat/ChatModelConvert.ts'
import { MsgCountWidget } from '#common/ui/avatar/MsgCountWidget.tsx'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { useProvided } from '#platform'
import styles from './ContactItemWidget.module.css'

interface Props {
  contact: ChatContactItem
  /**
   * Receives the contact itself, so one handler can serve all rows.
   */
  onTap: (contact: ChatContactItem) => void
}

/** A star, what it said last, and how many of its conversations wait. */
export function ContactItemWidget({ contact, onTap }: Props) {
  const model = useProvided(ChatListModel)
  const { chatStar, lastTopic } = contact
  // The parts are spans because HTML allows no block elements such as div inside a button.
  return (
    <button type="button" className={styles.row} onClick={() => onTap(contact)}>
      <span className={styles.face}>
        <UserAvatar url={chatStar.avatar} size={50} />
        <MsgCountWidget unreadCount={model.unreadCount(chatStar)} offset={[-7, -4]} height={20} />
      </span>
      <span className={styles.words}>
        <span className={styles.name} style={UIFontConfig.chatContactSubTitle}>
          {chatStar.finalStarName}
        </span>
        <time style={UIFontConfig.chatContactTime}>
          {ChatModelConvert.toRelativeTime(lastTopic.startAt ?? 0)}
        </time>
        <span className={styles.last} style={UIFontConfig.chatContactMsg}>
          {model.lastMsg(contact)}
        </span>
      </span>
    </button>
  )
}
