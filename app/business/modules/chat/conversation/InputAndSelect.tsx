import { useState } from 'react'
import { ImageButton } from '#common/ui/button/ImageButton.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import type { AnswerItem, ChatMsgModel } from './ChatMsgModel.ts'
import styles from './InputAndSelect.module.css'

/** Here only while the fan has an answer to choose. */
export function InputAndSelect({ model }: { model: ChatMsgModel }) {
  const isAsking = useNotifier(model, ({ step }) => step?.stage === 'asking')
  return isAsking && <Choice answers={model.answerItems} onSend={(id) => model.setAnswerCompleted(id)} />
}

interface Props {
  answers: readonly AnswerItem[]
  onSend: (msgId: number) => void
}

/** A tap on an answer only marks it. */
function Choice({ answers, onSend }: Props) {
  const [selected, select] = useState<AnswerItem | null>(null)
  return (
    <div className={styles.panel}>
      <div className={styles.write}>
        <p
          className={styles.text}
          style={selected ? UIFontConfig.chatPageInputAnswer : UIFontConfig.chatPageInputReply}
        >
          {selected?.text ?? K.chat_page_reply}
        </p>
        <ImageButton label="发送" onTap={() => selected && onSend(selected.msgId)}>
          <Picture name="chat_send_btn" width={40} />
        </ImageButton>
      </div>
      <div className={styles.answers}>
        {answers.map((answer) => (
          <button
            key={answer.msgId}
            type="button"
            className={styles.answer}
            style={UIFontConfig.chatPageInputAnswer}
            aria-pressed={answer.msgId === selected?.msgId}
            onClick={() => select(answer)}
          >
            {answer.text}
          </button>
        ))}
      </div>
    </div>
  )
}
