import { CircularImageButtonBigClick } from '../button/CircularImageButtonBigClick.tsx'

/** Hangs below the card of a dialog. */
export function CloseButton({ onTap }: { onTap: () => void }) {
  return (
    <CircularImageButtonBigClick image="pop_close_ic" size={60} imageSize={40} label="关闭" onTap={onTap} />
  )
}
