import type { TaskCardModel } from '#business/model/task/TaskCardModel.ts'
import { PlaceHolderSquare } from '#common/ui/holder/PlaceHolderSquare.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { K } from '#resources/lang/K.ts'
import styles from './TaskCardWidget.module.css'

/** A task, how far it is done, and the one button that leads on. */
export function TaskCardWidget({ card, onTap }: { card: TaskCardModel; onTap: () => void }) {
  const { title, progressText, buttonText, gainText, taskFlag, completeState, rewardType } = card
  const canReward = completeState === 'canReward'
  return (
    <article className={styles.card}>
      <i className={styles[taskFlag]} style={UIFontConfig.taskFlag}>
        {taskFlag === 'newPeople' ? K.task_item_flag0 : K.task_item_flag1}
      </i>
      <div className={styles.texts}>
        <h2 style={UIFontConfig.taskTitle}>{title}</h2>
        <p style={canReward ? UIFontConfig.taskProgressReward : UIFontConfig.taskProgress}>{progressText}</p>
      </div>
      <button
        type="button"
        className={`${styles.button} ${styles[completeState]}`}
        style={UIFontConfig.taskButton}
        disabled={completeState === 'completed'}
        onClick={onTap}
      >
        <span className={styles.label}>{buttonText}</span> <span>{gainText}</span>
        <Picture
          name={`task_card_${rewardType}_reward`}
          width={24}
          alt={rewardType === 'coin' ? '澄悦币' : '澄悦能量'}
        />
      </button>
    </article>
  )
}

/** Stands there until the tasks have come. */
export const TaskCardPlaceholder = () => (
  <div className={styles.card}>
    <div className={styles.bars}>
      <PlaceHolderSquare width="80%" height={16} />
      <PlaceHolderSquare width={60} height={10} />
    </div>
    <i className={`${styles.button} ${styles.waiting}`} />
  </div>
)
