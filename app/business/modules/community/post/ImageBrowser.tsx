/*
 * Opens a dialog that turns through pictures by address and saves the one on screen. The addresses
 * are worked out once, before the dialog opens, so the component handles plain strings. Each turn
 * of the pager goes into `shown`, which saving reads, and the dialog's own handle is passed down
 * so that a tap or a refused save can close it.
 */
import { useState } from 'react'
import type { AttachmentItemBean } from '#business/bean/community/AttachmentItemBean.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { saveToAlbum } from '#common/share/saveToAlbum.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { Spinner } from '#common/ui/Spinner.tsx'
import { Pager } from '#common/ui/swiper/Pager.tsx'
import { type EntryHandle, rootNavigator } from '#platform'
import styles from './ImageBrowser.module.css'

/** Pictures on the whole screen, to turn and to save; `id` is the post's or topic's, for the usage rows. */
export function showFullImageScreenBrower(
  id: number | null,
  files: readonly AttachmentItemBean[],
  index: number,
): EntryHandle {
  // A missing filePath becomes an empty address instead of being dropped, so `index` still points
  // at the same picture.
  const addresses = files.map(({ filePath }) => withoutQuery(filePath ?? ''))
  return rootNavigator.dialog(
    (_life, dialog) => <ImageBrowser id={id} addresses={addresses} start={index} dialog={dialog} />,
    { barrierBlur: 20, statusBarStyle: 'light' },
  )
}

/** The whole picture: what follows the "?" asks the server for a smaller one. */
function withoutQuery(address: string): string {
  const at = address.lastIndexOf('?')
  // "a.jpg?w=200" has its "?" at 5 and becomes "a.jpg"; without one, `at` is -1 and the address
  // comes back whole.
  return at > 0 ? address.slice(0, at) : address
}

interface Props {
  id: number | null
  addresses: readonly string[]
  start: number
  dialog: EntryHandle
}

function ImageBrowser({ id, addresses, start, dialog }: Props) {
  const [shown, setShown] = useState(start)
  const save = async () => {
    PostListReporter.reportAll(7, { postid: String(id) })
    // The row above is reported whatever comes of the save; only 'refused' closes the dialog.
    if ((await saveToAlbum({ url: addresses[shown] })) === 'refused') dialog.close()
  }
  return (
    <div className={styles.screen}>
      <Pager
        count={addresses.length}
        index={start}
        onSelect={setShown}
        page={(at) => (
          <button type="button" className={styles.page} aria-label="关闭" onClick={() => dialog.close()}>
            <ImageExt
              url={addresses[at]}
              width="100%"
              height="100%"
              fit="contain"
              placeHolder={<Spinner />}
            />
          </button>
        )}
      />
      <button type="button" className={styles.back} aria-label="返回" onClick={() => dialog.close()}>
        <Picture name="icon_back" width={30} />
      </button>
      <button type="button" className={styles.save} aria-label="保存图片" onClick={save}>
        <Picture name="topic_post_img_brower_down_icon" width={30} />
      </button>
    </div>
  )
}
