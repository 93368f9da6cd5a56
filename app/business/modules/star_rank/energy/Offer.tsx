/*
 * Draws an exchange offer as one large button: its label, the points gained and the energy they
 * cost. It reckons and pays nothing itself; a tap goes straight to the caller's `onTap`.
 */
import { Picture } from '#common/ui/Picture.tsx'
import styles from './Offer.module.css'

interface Props {
  desc: string | null
  points: number
  energy: number
  onTap: () => void
}

/** So many points for so much energy. */
export function Offer({ desc, points, energy, onTap }: Props) {
  return (
    <button type="button" className={styles.tile} onClick={onTap}>
      <span className={styles.label}>{desc}</span>
      <span className={styles.points}>
        {points}
        <small>积分</small>
      </span>
      <span className={styles.price}>
        <Picture name="mine_energy_ic" width={22} alt="澄悦能量" />x{energy}
      </span>
    </button>
  )
}
