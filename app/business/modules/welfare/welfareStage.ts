import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'

/** `waiting` counts down to `open`, `closed` is over before the reward itself has `ended`. */
export type WelfareStage = 'soon' | 'waiting' | 'open' | 'closed' | 'ended'

/** Where a reward stands now, by the server's clock; null for one that is not to be shown. */
export function stageOf(item: welfareItem): WelfareStage | null {
  if (item.status === 2) return 'soon'
  if (item.status === 3) return 'ended'
  if (item.status !== 1) return null
  const opensAt = openingOf(item)
  if (item.dOk === 2) return opensAt !== null && ServerClock.now() >= opensAt ? 'open' : 'waiting'
  return item.dOk === 1 ? 'open' : item.dOk === 3 ? 'closed' : null
}

export const openingOf = ({ dTime }: welfareItem) => DateUtil.timeOf(dTime)

/** The fan has had all that one fan may have. */
export const isUsedUp = ({ userDoNum, userNum }: welfareItem) => (userDoNum ?? 0) >= (userNum ?? 0)

export const isSoldOut = ({ doNum, num }: welfareItem) => (doNum ?? 0) >= (num ?? 0)

/** Support cards are paid with toys of any one kind. */
export const isSupportCard = ({ tag }: welfareItem) => tag === 'tingcard'
