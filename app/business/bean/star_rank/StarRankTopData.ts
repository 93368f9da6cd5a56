import { integer, record, text } from '#platform'

/** One of a period's first supporters. */
export class StarRankTopData extends record({ avatar: text, nickname: text, points: integer }) {}
