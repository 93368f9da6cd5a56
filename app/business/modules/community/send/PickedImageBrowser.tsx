/*
 * Pushes a page that turns through the picked pictures and can throw out the one on screen. It
 * works on the list as it was when the page opened and doesn't follow the draft, so it closes
 * after a deletion instead of turning on. The deletion itself is the caller's, through onDelete.
 */
import { useState } from 'react'
import { Picture } from '#common/ui/Picture.tsx'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { Pager } from '#common/ui/swiper/Pager.tsx'
import { type EntryHandle, type PickedImage, rootNavigator } from '#platform'
import styles from './PickedImageBrowser.module.css'
import { PickedPicture } from './PickedPicture.tsx'
import type { Thumbnails } from './Thumbnails.ts'

interface Options {
  images: readonly PickedImage[]
  index: number
  /**
   * Stays the caller's: disposing of it revokes the addresses that this page shows.
   */
  thumbnails: Thumbnails
  onDelete: (image: PickedImage) => void
}

/** The picked pictures on the whole screen, to turn and to throw out. */
export function showFullImageScreenBrowerSend(options: Options): EntryHandle {
  return rootNavigator.push((_life, page) => <PickedImageBrowser {...options} page={page} />, { fades: true })
}

function PickedImageBrowser({ images, index, thumbnails, onDelete, page }: Options & { page: EntryHandle }) {
  // Counts from 0 and the header from 1, so 1 among nine pictures reads 2/9.
  const [shown, setShown] = useState(index)
  const remove = () => {
    // Hands over the picture itself, since the model removes by identity and not by position.
    onDelete(images[shown])
    page.close()
  }
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <BackButton />
        <span>
          {shown + 1}/{images.length}
        </span>
        <button type="button" className={styles.delete} aria-label="删除图片" onClick={remove}>
          <Picture name="icon_delete" width={22} height={23} />
        </button>
      </header>
      <Pager
        count={images.length}
        index={index}
        onSelect={setShown}
        page={(at) => (
          <button type="button" className={styles.picture} aria-label="关闭" onClick={() => page.close()}>
            <PickedPicture image={images[at]} thumbnails={thumbnails} side={1080} fit="contain" />
          </button>
        )}
      />
    </div>
  )
}
