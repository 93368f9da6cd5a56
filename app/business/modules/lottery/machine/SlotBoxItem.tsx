/*
 * Draws one box from its state in the machine, which also names its style class. A calling box
 * shows a hand and goes back to still when that animation ends, so that a later round can call it
 * again.
 */
import { PackedAnimation } from '#common/ui/animation/PackedAnimation.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import styles from './SlotBoxItem.module.css'
import type { SlotMachine } from './SlotMachine.ts'

interface Props {
  machine: SlotMachine
  /** From 0. */
  box: number
  onTap: () => void
}

/** One of the nine blind boxes. */
export function SlotBoxItem({ machine, box, onTap }: Props) {
  // Selects the state itself, since the machine changes the array in place.
  const state = useNotifier(machine, ({ boxes }) => boxes[box])
  return (
    <button
      type="button"
      className={`${styles.box} ${styles[state]}`}
      aria-label={`盲盒${box + 1}`}
      onClick={onTap}
    >
      <Picture name={`lottery_image_box_${box + 1}`} width={80} />
      {state === 'calling' && (
        <PackedAnimation
          name="lottery_click_me"
          className={styles.hand}
          onEnd={() => machine.setBox(box, 'still')}
        />
      )}
    </button>
  )
}
