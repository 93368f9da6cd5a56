import { integer, record, text } from '#platform'

/** A topic as its posts name it. */
export class TopicName extends record({ id: integer, title: text }) {}
