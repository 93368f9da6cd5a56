/*
 * Opens a dialog that tells what the fan has just received and offers the card's reward again
 * behind a button. The button closes the dialog with true, and whoever opened it reads that from
 * the returned handle. The amount received is passed in, while the amount offered comes from the
 * card, so the two can differ.
 */
import type { TaskCardModel } from '#business/model/task/TaskCardModel.ts'
import { DialogContainerWithClose } from '#common/ui/dialog/card/DialogContainerWithClose.tsx'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { type EntryHandle, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import styles from './TaskRewardDoubleWidget.module.css'

/** Offers the same reward once more for a video. Its result is true when the fan wants to watch it. */
export function offerDouble(
  { rewardCount, rewardType }: TaskCardModel,
  rewardNum: number,
): EntryHandle<boolean> {
  const text = (pattern: string, amount: number) => {
    const named = rewardType === 'coin' ? pattern.replace('澄悦能量', '澄悦币') : pattern
    return named.replace('@', String(amount))
  }
  // A tap beside the card does not close it, so the offer is not lost by a stray touch.
  return rootNavigator.dialog<boolean>(
    (_life, dialog) => (
      <DialogContainerWithClose dialog={dialog}>
        <TaskRewardDoubleWidget
          received={text(K.task_reward_tips, rewardNum)}
          offer={text(K.task_reward_ad, rewardCount)}
          onClick={() => dialog.close(true)}
        />
      </DialogContainerWithClose>
    ),
    { ...blurred, barrierDismissible: false },
  )
}

interface Props {
  received: string
  offer: string
  onClick: () => void
}

function TaskRewardDoubleWidget({ received, offer, onClick }: Props) {
  return (
    <section
      className={styles.card}
      style={{ backgroundImage: `url(${pictureUrl('task_reward_double_bg')})` }}
    >
      <h2 style={UIFontConfig.taskRewardTips}>{received}</h2>
      <button type="button" className={styles.button} style={UIFontConfig.taskRewardAdTips} onClick={onClick}>
        <Picture name="task_reward_double_ad_ic" width={28} />
        {offer}
      </button>
    </section>
  )
}
