import { integer, record } from '#platform'
import { toyFields } from './LotteryDrawBean.ts'

/** A toy, and how many of it the fan has. */
export class Toys extends record({ ...toyFields, count: integer }) {}
