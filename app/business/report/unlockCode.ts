import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'

const codes: Partial<Record<UnlockType, number>> = {
  [UnlockType.Ad]: 1,
  [UnlockType.Coin]: 2,
  [UnlockType.Energy]: 3,
}

/** How the rows of an unlock tell what is given for it; null for what needs none. */
export const unlockCode = (type: UnlockType): number | null => codes[type] ?? null
