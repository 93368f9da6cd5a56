import type { Ref } from 'react'
import { Chevron } from '#common/ui/Chevron.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import styles from './BalancePill.module.css'

const kinds = {
  energy: { icon: 'mine_energy_ic', name: '澄悦能量' },
  coin: { icon: 'mine_coin_ic', name: '澄悦币' },
}

interface Props {
  kind: keyof typeof kinds
  balance: number | string
  /** On a coloured page. */
  isSmall?: boolean
  onTap?: () => void
  /** Where rewards fly to. */
  ref?: Ref<HTMLElement>
}

/** What the fan owns of one kind. One that leads somewhere says so with an arrow. */
export function BalancePill({ kind, balance, isSmall = false, onTap, ref }: Props) {
  const { icon, name } = kinds[kind]
  const look = [styles.pill, styles[kind], isSmall && styles.small].filter(Boolean).join(' ')
  const content = (
    <>
      <Picture name={icon} width={isSmall ? 34 : 42} alt={name} className={styles.icon} />
      {balance}
    </>
  )
  if (!onTap) {
    return (
      <span ref={ref} className={look} aria-live="polite" aria-atomic>
        {content}
      </span>
    )
  }
  return (
    <button
      ref={ref as Ref<HTMLButtonElement>}
      type="button"
      className={look}
      aria-live="polite"
      aria-atomic
      onClick={() => SafeNotify.notify0(onTap)}
    >
      {content}
      <Chevron />
    </button>
  )
}
