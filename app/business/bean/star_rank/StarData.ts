import { integer, record, text } from '#platform'

/** The points that the fan gave one star. */
export class StarData extends record({ name: text, points: integer }) {}
