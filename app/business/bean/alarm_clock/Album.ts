import { record } from '#platform'
import { starFields } from './StarInfo.ts'

/** A star in the list of alarm collections. */
export class Album extends record(starFields) {}
