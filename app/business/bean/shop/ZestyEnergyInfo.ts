import { integer, record } from '#platform'

export const energyBubbleFields = {
  /** Bubbles that can be taken now. */
  avaiNum: integer,
  /** Bubbles that are still growing. */
  noAvaiNum: integer,
  /** The server's time, and when the next bubble is ready, both in seconds. */
  timeStamp: integer,
  nextTimeAvai: integer,
}

/** The energy bubbles of a fan. */
export class ZestyEnergyInfo extends record(energyBubbleFields) {}
