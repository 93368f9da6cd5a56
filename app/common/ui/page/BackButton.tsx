import { rootNavigator } from '#platform'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { CircularImageButtonBigClick } from '../button/CircularImageButtonBigClick.tsx'

interface Props {
  colour?: 'black' | 'white'
  /** Runs before the page is left. */
  onBack?: () => void
}

/** The arrow in a page's upper left corner. It leads back as the phone's own back key does. */
export function BackButton({ colour = 'black', onBack }: Props) {
  const leave = () => {
    if (onBack) SafeNotify.notify0(onBack)
    rootNavigator.back()
  }
  return (
    <CircularImageButtonBigClick
      image={colour === 'black' ? 'black_back_ic' : 'icon_back'}
      size={44}
      imageSize={24}
      label="返回"
      onTap={leave}
    />
  )
}
