import { integer, record } from '#platform'

/** How many boxes the fan may open for nothing. */
export class LotteryFree extends record({ freeRemain: integer }) {}
