import { useLayoutEffect, useRef, useState } from 'react'
import { SimpleImageButton } from '#common/ui/button/SimpleImageButton.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import type { AnswerItem, ChatMsgModel } from './ChatMsgModel.ts'
import styles from './InputAndSelect.module.css'

/** Here only while the fan has an answer to choose. */
export function InputAndSelect({ model, onHeight }: { model: ChatMsgModel; onHeight: OnHeight }) {
  const isAsking = useNotifier(model, ({ step }) => step?.stage === 'asking')
  if (!isAsking) return null
  const send = (id: number) => model.setAnswerCompleted(id)
  return <Choice answers={model.answerItems} onSend={send} onHeight={onHeight} />
}

/** Is told how much of the page's end the answers cover. */
type OnHeight = (height: number) => void

interface Props {
  answers: readonly AnswerItem[]
  onSend: (msgId: number) => void
  onHeight: OnHeight
}

/** A tap on an answer only marks it. */
function Choice({ answers, onSend, onHeight }: Props) {
  const [selected, select] = useState<AnswerItem | null>(null)
  const panel = useRef<HTMLDivElement>(null)
  const first = useRef<HTMLButtonElement>(null)
  useLayoutEffect(() => {
    onHeight(panel.current!.offsetHeight)
    return () => onHeight(0)
  }, [onHeight])
  useLayoutEffect(() => first.current?.focus({ preventScroll: true }), [])
  return (
    <div ref={panel} className={styles.panel}>
      <div className={styles.write}>
        <p
          className={styles.text}
          style={selected ? UIFontConfig.chatPageInputAnswer : UIFontConfig.chatPageInputReply}
        >
          {selected?.text ?? K.chat_page_reply}
        </p>
        <SimpleImageButton
          label="发送"
          image="chat_send_btn"
          size={40}
          onPressed={() => selected && onSend(selected.msgId)}
        />
      </div>
      <div className={styles.answers}>
        {answers.map((answer, index) => (
          <button
            key={answer.msgId}
            ref={index === 0 ? first : null}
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
