import type { ComponentProps, ReactNode } from 'react'
import type { EntryHandle } from '#platform'
import { MainButton } from '../../button/MainButton.tsx'
import { Picture } from '../../Picture.tsx'
import { Message } from '../../text/Message.tsx'
import styles from './AskDialog.module.css'
import { CustomDialogPro } from './CustomDialogPro.tsx'

interface Options {
  /** What is marked with `<em>` stands out. */
  content: ReactNode
  /** A title beside a picture that looks over the card's upper edge. */
  heading?: { picture: string; title: string }
  /** A plain button's text, or the look of a `MainButton`; without one there is only the cross. */
  button?: string | Pick<ComponentProps<typeof MainButton>, 'children' | 'colour' | 'width'>
  name?: string
}

/** Something to say yes to. It closes with true for the button, false for the cross, null when it is left. */
export class AskDialog {
  static show({ content, heading, button, name }: Options): EntryHandle<boolean> {
    const text = typeof content === 'string' ? <Message text={content} /> : content
    const yes = (dialog: EntryHandle) => dialog.close(true)
    return CustomDialogPro.show({
      name,
      content: heading ? (
        <div className={styles.content}>
          <h2 className={styles.heading}>
            <Picture name={heading.picture} width={84} />
            {heading.title}
          </h2>
          <p className={styles.text}>{text}</p>
        </div>
      ) : (
        <p className={styles.text}>{text}</p>
      ),
      positiveBtn:
        typeof button === 'string'
          ? { text: button, onClickBtn: yes }
          : button && ((dialog) => <MainButton {...button} onClick={() => yes(dialog)} />),
      withCloseBtn: true,
      onClickCloseBtn: (dialog) => dialog.close(false),
    })
  }
}
