import { integer, listOf, record } from '#platform'
import { StarData } from './StarData.ts'

/** What the fan gave in a period. */
export class PickMe extends record({ stars: listOf(StarData, 'refuse'), total: integer }) {}
