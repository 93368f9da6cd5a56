import type { EntryHandle } from '#platform'
import { Picture } from '../../Picture.tsx'
import { CustomDialogPro } from './CustomDialogPro.tsx'
import styles from './SuccessDialog.module.css'

interface Options {
  title: string
  /** One of the app's own pictures. */
  picture: string
  /** What to mind from now on. */
  hint: string
}

/** Tells that something worked, with a picture and a hint. Only its cross closes it, with false. */
export class SuccessDialog {
  static show({ title, picture, hint }: Options): EntryHandle<boolean> {
    return CustomDialogPro.show({
      band: title,
      content: (
        <>
          <Picture name={picture} width={150} height={120} className={styles.picture} />
          <p className={styles.hint}>{hint}</p>
        </>
      ),
      withCloseBtn: true,
      onClickCloseBtn: (dialog) => dialog.close(false),
    })
  }
}
