/*
 * Shows the draft's pictures as tiles, with a button for more while there are fewer than
 * maxImages. It holds no state: picking and removing both go through the model.
 */
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import { showFullImageScreenBrowerSend } from './PickedImageBrowser.tsx'
import styles from './PickedImages.module.css'
import { PickedPicture } from './PickedPicture.tsx'
import type { Thumbnails } from './Thumbnails.ts'
import { maxImages, type TopicSendModel } from './TopicSendModel.ts'

/** The picked pictures, each to be looked at, and a place for more. */
export function PickedImages({ model, thumbnails }: { model: TopicSendModel; thumbnails: Thumbnails }) {
  const { images } = useNotifier(model).content
  // The browser keeps the array of this render; a removal leaves it untouched, because the model
  // filters into a new one.
  const look = (index: number) =>
    showFullImageScreenBrowerSend({ images, index, thumbnails, onDelete: (image) => model.remove(image) })
  // Tiles ask for 200 pixels and the browser for 1080, so Thumbnails keeps a separate address for
  // each.
  return (
    <div className={styles.tiles}>
      {images.map((image, index) => (
        <button key={image.id} type="button" className={styles.tile} onClick={() => look(index)}>
          <PickedPicture image={image} thumbnails={thumbnails} side={200} fit="cover" />
        </button>
      ))}
      {images.length < maxImages && (
        <button type="button" className={styles.add} aria-label="添加图片" onClick={model.pick}>
          <Picture name="icon_plus" width={29} />
        </button>
      )}
    </div>
  )
}
