import type { ReactNode } from 'react'
import { PackedAnimation } from '#common/ui/animation/PackedAnimation.tsx'
import { CloseButton } from '#common/ui/dialog/CloseButton.tsx'
import { lotteryNight } from '#common/ui/dialog/grounds.ts'
import { type EntryHandle, rootNavigator } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { PictureButton } from '../ui/PictureButton.tsx'
import styles from './showPrize.module.css'

interface Options {
  /** Hears how the fan leaves: 2 with the button, 3 with the cross, 4 with a system back or a tap beside the prize. */
  onLeaving?: (action: number) => void
  /** A tap beside the prize closes the dialog; true unless given. */
  barrierDismissible?: boolean
}

/** Shows under fireworks what the fan has got. */
export function showPrize(prize: ReactNode, { onLeaving, barrierDismissible }: Options = {}): EntryHandle {
  const leave = (dialog: EntryHandle, action: number) => {
    onLeaving?.(action)
    dialog.close()
  }
  return rootNavigator.dialog(
    (_life, dialog) => (
      <div className={styles.screen} style={{ width: ScreenUtil.width, height: ScreenUtil.height }}>
        {prize}
        <PictureButton
          picture="lottery_btn_bax_accept"
          className={styles.accept}
          onTap={() => leave(dialog, 2)}
        >
          收下
        </PictureButton>
        <CloseButton onTap={() => leave(dialog, 3)} />
        <PackedAnimation name="fireworks" covers className={styles.fireworks} />
      </div>
    ),
    {
      ...lotteryNight,
      barrierDismissible,
      onLeave: () => {
        onLeaving?.(4)
        return 'leave'
      },
    },
  )
}
