import { BalanceInfo } from '#business/bean/user/BalanceInfo.ts'
import { listOf, record } from '#platform'
import { energyBubbleFields } from './ZestyEnergyInfo.ts'

/** The bubbles that are left after one was taken, and the balances that it changed. */
export class ZestyEnergyGet extends record({ ...energyBubbleFields, list: listOf(BalanceInfo) }) {}
