import { record, text } from '#platform'
import { BalanceInfo } from './BalanceInfo.ts'
import { Welfare } from './Welfare.ts'

/** A reward that the fan just got. */
export class WelfareExchangeBean extends record(
  {
    welfare: Welfare,
    /** The gift code, and the QQ number of those who redeem it. */
    cdk: text,
    qq: text,
    balanceInfo: BalanceInfo,
  },
  { omitEmpty: true },
) {}
