import type { Ref } from 'react'
import { UserModel } from '#business/model/UserModel.ts'
import { useNotifier, useProvided } from '#platform'
import { BalancePill } from './BalancePill.tsx'

/** The fan's energy, at the head of a page. */
export function ZestyPowerBar({ onTap, ref }: { onTap: () => void; ref?: Ref<HTMLElement> }) {
  const energy = useNotifier(useProvided(UserModel), (user) => user.balanceText('energy'))
  return <BalancePill kind="energy" balance={energy} onTap={onTap} ref={ref} />
}
