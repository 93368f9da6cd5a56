import { integer, record } from '#platform'
import { toyFields } from './LotteryDrawBean.ts'

/** A toy, and how many of it the fan has. */
export class Toys extends record({ ...toyFields, count: integer }) {}

/** A toy that the fan doesn't have is grey. */
export const coverOf = ({ count, toyCover, grayCover }: Toys) => ((count ?? 0) > 0 ? toyCover : grayCover)
