import { Picture } from '../Picture.tsx'
import styles from './SimpleImageButton.module.css'

interface Props {
  /** The base names of two of the app's own pictures. */
  image: string
  pressedImage: string
  size: number
  onPressed: () => void
  label: string
}

/** A picture that another one replaces while a finger is on it. */
export function SimpleImageButton({ image, pressedImage, size, onPressed, label }: Props) {
  return (
    <button type="button" className={styles.button} onClick={onPressed} aria-label={label}>
      <Picture name={image} width={size} />
      <Picture name={pressedImage} width={size} />
    </button>
  )
}
