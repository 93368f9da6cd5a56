import { BalanceInfo } from '#business/bean/user/BalanceInfo.ts'
import { listOf, record } from '#platform'
import { energyBubbleFields } from './ZestyEnergyInfo.ts'

/** The bubbles that are left after one was taken; `list` begins with the energy that it gave. */
export class ZestyEnergyGet extends record({ ...energyBubbleFields, list: listOf(BalanceInfo) }) {}
