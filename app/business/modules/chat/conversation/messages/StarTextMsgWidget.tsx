import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { ReplyButton } from './ReplyButton.tsx'
import styles from './row.module.css'

interface Props {
  text: string
  avatar: string | null
  onReply: (() => void) | null
}

export function StarTextMsgWidget({ text, avatar, onReply }: Props) {
  return (
    <div className={styles.row}>
      <UserAvatar url={avatar} size={50} />
      <p className={`${styles.bubble} ${styles.stars}`} style={UIFontConfig.chatStarMsg}>
        {text}
      </p>
      {onReply && <ReplyButton onTap={onReply} />}
    </div>
  )
}
