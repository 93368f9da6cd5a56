import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { ReplyButton } from './ReplyButton.tsx'
import styles from './row.module.css'

interface Props {
  text: string
  avatar: string | null
  /** Only where the fan's own line is a question. */
  onReply: (() => void) | null
}

export function UserTextMsgWidget({ text, avatar, onReply }: Props) {
  return (
    <div className={`${styles.row} ${styles.mine}`}>
      {onReply && <ReplyButton onTap={onReply} />}
      <p className={`${styles.bubble} ${styles.fans}`} style={UIFontConfig.chatUserMsg}>
        {text}
      </p>
      <UserAvatar url={avatar} size={50} alt="我说的" />
    </div>
  )
}
