/*
 * Writes the rows of a chat: 1 shown, 3 reply tapped, 5 send tapped, 8 closed. init() has to come
 * first, because its source and star go into all of these rows.
 */
import { integer } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'
import { loginCode } from '../loginCode.ts'

const ChatMsgPageTracer = reportTable('lumaroo_message_detail', {
  star_id: '',
  json_id: '',
  source: integer,
  login_type: integer,
  action: integer,
})

export class ChatMsgPageReport {
  #source: number | null = null
  #starId: string | null = null

  /** Before the page opens: from the chat banner 2, from the contacts 3. */
  init(source: number, starId: string | null): void {
    // Both values stay until the next init(); closePage() does not clear them.
    this.#source = source
    this.#starId = starId
  }

  showPage(): void {
    this.#report({ action: 1 })
  }

  clickReply(_starId: string | null, topicId: string | null): void {
    this.#report({ action: 3, json_id: topicId })
  }

  clickSend(_starId: string | null, topicId: string | null): void {
    this.#report({ action: 5, json_id: topicId })
  }

  closePage(): void {
    this.#report({ action: 8 })
  }

  #report(values: ValuesOf<typeof ChatMsgPageTracer>): void {
    // Star and source are null if init() was not called.
    new ChatMsgPageTracer({
      star_id: this.#starId,
      source: this.#source,
      login_type: loginCode(),
      ...values,
    }).report()
  }
}
