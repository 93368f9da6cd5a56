import { integer, record, text } from '#platform'

export const toyFields = {
  id: integer,
  name: text,
  desc: text,
  toyCover: text,
  /** The toy as it looks before a fan has it. */
  grayCover: text,
  toySeries: text,
}

/** The toy that was in the box. */
export class LotteryDrawBean extends record(toyFields) {}
