import type { ReactNode } from 'react'
import { type DialogOptions, type EntryHandle, rootNavigator } from '#platform'
import { Message } from '../../text/Message.tsx'
import { CloseButton } from '../CloseButton.tsx'
import { blurred } from '../grounds.ts'
import styles from './CustomDialogPro.module.css'

type OnClick = (dialog: EntryHandle) => void
type Button = { text: string; onClickBtn?: OnClick } | ((dialog: EntryHandle) => ReactNode)

interface Options extends Pick<DialogOptions, 'name' | 'barrierDismissible' | 'onLeave'> {
  /** A title on a coloured band that tops the card. */
  band?: string
  /** A text gets the look of a message, anything else is shown as it is. */
  content: ReactNode | ((dialog: EntryHandle) => ReactNode)
  /** A text with its callback, or a whole button of the caller's own, which the frame never closes for. */
  positiveBtn?: Button
  negativeBtn?: Button
  withCloseBtn?: boolean
  onClickCloseBtn?: OnClick
  /** The frame closes the dialog before it calls back; otherwise the callbacks do it, with their result. */
  closeAfterClick?: boolean
}

/** The app's dialog: a white card with its buttons, over the blurred page. */
export class CustomDialogPro {
  static show<R = boolean>(options: Options): EntryHandle<R> {
    const { name, barrierDismissible, onLeave } = options
    return rootNavigator.dialog<R>((_life, dialog) => <Frame {...options} dialog={dialog} />, {
      ...blurred,
      name,
      barrierDismissible,
      onLeave,
    })
  }
}

function Frame({ dialog, content, positiveBtn, negativeBtn, ...options }: Options & { dialog: EntryHandle }) {
  const { band, withCloseBtn, onClickCloseBtn, closeAfterClick } = options

  const click = (callback?: OnClick) => () => {
    if (closeAfterClick) dialog.close()
    callback?.(dialog)
  }
  const draw = (button: Button, look: string) =>
    typeof button === 'function' ? (
      button(dialog)
    ) : (
      <button type="button" className={`${styles.button} ${look}`} onClick={click(button.onClickBtn)}>
        {button.text}
      </button>
    )

  const shown = typeof content === 'function' ? content(dialog) : content

  return (
    <div className={styles.card}>
      {band && <h2 className={styles.band}>{band}</h2>}
      <div className={styles.content}>{typeof shown === 'string' ? <Message text={shown} /> : shown}</div>
      <div className={styles.buttons}>
        {negativeBtn && draw(negativeBtn, styles.negative)}
        {positiveBtn && draw(positiveBtn, styles.positive)}
      </div>
      {withCloseBtn && (
        <div className={styles.close}>
          <CloseButton onTap={click(onClickCloseBtn)} />
        </div>
      )}
    </div>
  )
}
