import { Picture } from '../Picture.tsx'
import { ImageButton } from './ImageButton.tsx'

interface Props {
  /** The base name of one of the app's own square pictures. */
  image: string
  size: number
  onPressed: () => void
  label: string
}

/** A picture alone that takes taps. */
export function SimpleImageButton({ image, size, onPressed, label }: Props) {
  return (
    <ImageButton label={label} onTap={onPressed}>
      <Picture name={image} width={size} />
    </ImageButton>
  )
}
