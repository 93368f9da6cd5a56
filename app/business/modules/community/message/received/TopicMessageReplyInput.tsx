import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { TextField } from '#common/ui/field/TextField.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type EntryHandle, rootNavigator, useNotifier } from '#platform'
import { TopicCenterModel } from '../../model/TopicCenterModel.ts'
import { WriteModel } from '../../model/WriteModel.ts'
import { SendButton } from '../../ui/SendButton.tsx'
import styles from './TopicMessageReplyInput.module.css'

/** Answers a received comment from where it is read. `onSend` hears of every try. */
export function showReplyInput(message: MsgCommentBean, onSend: () => void): EntryHandle {
  return rootNavigator.sheet(
    (life, sheet) => {
      const about = `comment ${message.comment?.id}`
      const model = life.own(new WriteModel({ about, send: (text) => answer(message, text) }))
      model.start(life)
      const send = async () => {
        onSend()
        if (await model.send()) sheet.close()
      }
      return <TopicMessageReplyInput model={model} send={send} />
    },
    { barrierColor: 'transparent' },
  )
}

/** An answer to a reply stands under the same comment, and names whom it answers. */
async function answer({ comment, post }: MsgCommentBean, text: string): Promise<boolean> {
  const postId = post?.id ?? null
  if (comment === null || comment.id === null || postId === null) {
    KToast.show('回复失败')
    return false
  }
  const reply = comment.parentId
    ? { parentId: comment.parentId, replyUserId: comment.userId ?? 0 }
    : { parentId: comment.id, replyUserId: 0 }
  return TopicCenterModel.sendPostCommentReplyInfo(postId, text, reply, {
    success: '回复成功',
    failure: '回复失败',
  })
}

function TopicMessageReplyInput({ model, send }: { model: WriteModel; send: () => void }) {
  const { text } = useNotifier(model)
  return (
    <form className={styles.bar} onSubmit={(event) => event.preventDefault()}>
      <TextField
        ref={focus}
        className={styles.field}
        lines={19}
        value={text}
        onChange={model.write}
        onSubmit={send}
        placeholder="写回复:"
        enterKeyHint="send"
      />
      <SendButton model={model} className={styles.send} onClick={send} />
    </form>
  )
}

/** Behind what is written already. */
function focus(field: HTMLInputElement | null): void {
  if (!field) return
  field.selectionStart = field.value.length
  field.focus({ preventScroll: true })
}
