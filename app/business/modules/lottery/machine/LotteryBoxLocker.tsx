/*
 * Draws the lock's current state and takes its last step: when the opening animation ends, it
 * calls open().
 */
import { PackedAnimation } from '#common/ui/animation/PackedAnimation.tsx'
import { useNotifier } from '#platform'
import styles from './LotteryBoxLocker.module.css'
import type { SlotMachine } from './SlotMachine.ts'

/** Glass and lock before the boxes, until they spring open. */
export function LotteryBoxLocker({ machine }: { machine: SlotMachine }) {
  const lock = useNotifier(machine, ({ lock }) => lock)
  if (lock === 'locked') return <PackedAnimation name="slotmachine_idle" loop className={styles.locked} />
  if (lock === 'open') return null
  // Only springing gets here. Without onEnd the lock would stay springing and no box would call.
  return <PackedAnimation name="slotmachine_open" className={styles.springing} onEnd={() => machine.open()} />
}
