/*
 * Draws a picked picture once Thumbnails has made its address: the spinner stands in until the
 * promise settles, then comes the image, or an icon when the address is null.
 */
import { Suspense, use } from 'react'
import { Picture } from '#common/ui/Picture.tsx'
import { Spinner } from '#common/ui/Spinner.tsx'
import type { PickedImage } from '#platform'
import styles from './PickedPicture.module.css'
import type { Thumbnails } from './Thumbnails.ts'

interface Props {
  image: PickedImage
  thumbnails: Thumbnails
  /** Pixels on its shorter side. */
  side: number
  fit: 'cover' | 'contain'
}

/** A picture from the phone; it fills its box. */
export function PickedPicture(props: Props) {
  return (
    <div className={styles.box}>
      <Suspense fallback={<Spinner size={30} />}>
        <Drawn {...props} />
      </Suspense>
    </div>
  )
}

function Drawn({ image, thumbnails, side, fit }: Props) {
  // `use` needs the same promise again on the next render; `of` returns the one it stored for this
  // side and image id.
  const address = use(thumbnails.of(image, side))
  if (address === null) return <Picture name="common_image_loading_ic" width={60} alt="图片打不开" />
  return <img src={address} alt={image.name} style={{ objectFit: fit }} draggable={false} />
}
