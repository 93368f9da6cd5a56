import { ImageExt } from '../image/ImageExt.tsx'
import { Picture } from '../Picture.tsx'

interface Props {
  url: string | null
  size: number
  /** The picture of the app's own that stands in while there is none. */
  placeHolder?: string
  alt?: string
  className?: string
}

/** A fan's or star's face, cut round. */
export function UserAvatar({ url, size, placeHolder = 'img_duredora_default_ic', alt, className }: Props) {
  return (
    <ImageExt
      url={url}
      width={size}
      height={size}
      radius="50%"
      placeHolder={<Picture name={placeHolder} width={size} />}
      errorWidget={<Picture name={placeHolder} width={size} alt={alt} />}
      alt={alt}
      className={className}
    />
  )
}
