/*
 * Reads how a caller show is unlocked, what it costs and whether the fan has it. The status isn't
 * stored: it is worked out from the ownership text and the unlock type at each access, so setting
 * it changes only that text.
 */
import { key, number, record, text } from '#platform'
import { UnlockType, unlockTypeOf } from '../alarm_clock/UnlockType.ts'

export const Status = { Owned: 'owned', NoOwned: 'noOwned', Unknown: 'unknown' } as const
export type Status = (typeof Status)[keyof typeof Status]

/** What a caller show costs and whether the fan has it. */
export class BusinessInfo extends record({
  unlockTypeText: key('unlock_type', text),
  unlockMoney: number,
  /** "1" owned, "0" not. */
  unlockIs: text,
}) {
  get unlockType(): UnlockType {
    return unlockTypeOf(this.unlockTypeText)
  }

  get status(): Status {
    if (this.unlockIs === '1') return Status.Owned
    if (this.unlockIs !== '0') return Status.Unknown
    // "0" with "free" is Owned, "0" with "coin" is NoOwned.
    return this.unlockType === UnlockType.Free ? Status.Owned : Status.NoOwned
  }

  set status(status: Status) {
    // Unknown is stored as null, which the getter reads back as Unknown.
    this.unlockIs = { [Status.Owned]: '1', [Status.NoOwned]: '0', [Status.Unknown]: null }[status]
  }
}
