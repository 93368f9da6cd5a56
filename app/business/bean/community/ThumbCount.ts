import { integer, record } from '#platform'

/** The new number of likes after one more or one less. */
export class ThumbCount extends record({ num: integer }) {}
