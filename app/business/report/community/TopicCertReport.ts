import { integer } from '#platform'
import { reportTable } from '#tellus'

const TopicCertTracer = reportTable('lumaroo_bind_phone_number', { source: integer, action: integer })

export class TopicCertReport {
  #source: number | null = null

  /** What asked for the phone number: 1 a post, 2 a comment or a reply. */
  init(source: number): void {
    this.#source = source
  }

  /** 1 opened, 2 code requested, 3 confirmed, 4 or 5 confirmation took or failed, 6 or 7 code sent or not, 8 closed. */
  setAction(action: number): void {
    new TopicCertTracer({ source: this.#source, action }).report()
  }
}
