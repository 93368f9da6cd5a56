import type { KeyboardEvent, RefObject } from 'react'
import { isSendKey } from '#common/ui/field/isSendKey.ts'
import { useNotifier } from '#platform'
import type { WriteModel } from '../model/WriteModel.ts'
import { SendButton } from '../ui/SendButton.tsx'
import styles from './WriteBar.module.css'

interface Props {
  model: WriteModel
  /** Stands in the empty field. */
  hint: (isKeyboardShown: boolean) => string
  field: RefObject<HTMLTextAreaElement | null>
}

/** Stands at the page's foot and above the keyboard, where it has room for more than a line. */
export function WriteBar({ model, hint, field }: Props) {
  const { text, isKeyboardShown } = useNotifier(model)
  const send = async () => {
    // The fan may be writing the next one by now.
    if ((await model.send()) && model.text === '') field.current?.blur()
  }
  const sendWithEnter = (event: KeyboardEvent) => {
    if (!isSendKey(event) || event.shiftKey) return
    event.preventDefault()
    void send()
  }
  return (
    <form
      className={`${styles.bar} ${isKeyboardShown ? styles.high : ''}`}
      onSubmit={(event) => event.preventDefault()}
    >
      <textarea
        ref={field}
        className={styles.field}
        value={text}
        placeholder={hint(isKeyboardShown)}
        enterKeyHint="send"
        onChange={(event) => model.write(event.target.value)}
        onKeyDown={sendWithEnter}
      />
      <SendButton model={model} className={styles.send} onClick={send} />
    </form>
  )
}
