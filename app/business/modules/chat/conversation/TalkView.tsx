import { memo, type Ref } from 'react'
import type { ChatStar } from '#business/bean/chat/ChatStar.ts'
import { ChatModelConvert } from '#business/model/chat/ChatModelConvert.ts'
import { ChatStarExt } from '#business/model/chat/ChatStarExt.ts'
import { IndentLine } from '#common/ui/layout/IndentLine.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { K } from '#resources/lang/K.ts'
import type { ChatMsgModel, Talk } from './ChatMsgModel.ts'
import { LineView } from './messages/LineView.tsx'
import styles from './TalkView.module.css'

interface Props {
  talk: Talk
  star: ChatStar
  userName: string | null
  userAvatar: string | null
  model: ChatMsgModel
  /** Is told the box of the lines. */
  lines: Ref<HTMLDivElement>
  /** What is hidden keeps its place. */
  isHidden: boolean
  isEndHidden: boolean
}

/** One conversation, from the time when it began to the line below it. */
export const TalkView = memo(function TalkView(props: Props) {
  const { talk, star, userName, userAvatar, model, isHidden, isEndHidden } = props
  const last = talk.lines.at(-1)
  return (
    <section className={isHidden ? styles.hidden : undefined}>
      <time className={styles.time} style={UIFontConfig.chatPageTimeMsg}>
        {ChatModelConvert.toRelativeTimeWithHourMinute(talk.topic.startAt ?? 0)}
      </time>
      <div ref={props.lines}>
        {talk.lines.map((line) => (
          <LineView
            key={line.messageId}
            line={line}
            topicId={talk.topic.topicId}
            star={star}
            userName={userName}
            userAvatar={userAvatar}
            onReply={talk.canReply && line === last ? () => model.reply(talk) : null}
          />
        ))}
      </div>
      <div className={isEndHidden ? styles.hidden : undefined}>
        {talk.isExpired && (
          <p className={styles.expired} style={UIFontConfig.chatPageExpire}>
            {ChatStarExt.replaceControlStr('s', K.chat_page_old_msg_tips, star.finalStarName)}
          </p>
        )}
        <IndentLine height={41} thickness={0.4} indent={38} endIndent={38} color="#d8d8de" />
      </div>
    </section>
  )
})
