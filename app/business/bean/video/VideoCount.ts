import { record, text } from '#platform'

/** The new number of likes or shares after one more or one less. */
export class VideoCount extends record({ num: text }) {}
