/*
 * Describes one star in brief: id, name and two pictures.
 */
import { integer, record, text } from '#platform'

export class StarOverviewBean extends record({ id: integer, name: text, coverImg: text, detailImg: text }) {}
