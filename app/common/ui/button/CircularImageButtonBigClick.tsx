import { Picture } from '../Picture.tsx'
import { CustomButton } from './CustomButton.tsx'

interface Props {
  /** The base name of one of the app's own pictures. */
  image: string
  /** The side of the whole area that takes the tap. */
  size: number
  imageSize: number
  onTap?: () => void
  label: string
}

/** An icon that is easier to hit than it is large. */
export function CircularImageButtonBigClick({ image, size, imageSize, onTap, label }: Props) {
  return (
    <CustomButton width={size} height={size} radius="50%" onClick={onTap} label={label}>
      <Picture name={image} width={imageSize} />
    </CustomButton>
  )
}
