/** What a fan gives for an alarm or a caller show. */
export const UnlockType = {
  Free: 'free',
  Coin: 'coin',
  Energy: 'energy',
  Ad: 'ad',
  Unknown: 'unknown',
} as const
export type UnlockType = (typeof UnlockType)[keyof typeof UnlockType]

export function unlockTypeOf(text: string | null): UnlockType {
  return Object.values(UnlockType).find((type) => type === text) ?? UnlockType.Unknown
}
