/*
 * Writes the rows of the contact list: 1 shown, 3 a star tapped, 6 closed.
 */
import { integer } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'
import { loginCode } from '../loginCode.ts'

const ChatContactPageTracer = reportTable('lumaroo_message_list', {
  star_id: '',
  json_id: '',
  login_type: integer,
  action: integer,
})

export class ChatContactPageReport {
  showPage(): void {
    this.#report({ action: 1 })
  }

  clickStar(starId: string | null, topicId: string | null): void {
    this.#report({ action: 3, star_id: starId, json_id: topicId })
  }

  closePage(): void {
    this.#report({ action: 6 })
  }

  #report(values: ValuesOf<typeof ChatContactPageTracer>): void {
    // The login code is read anew for each row. Since the values are spread last, a login_type
    // among them would win.
    new ChatContactPageTracer({ login_type: loginCode(), ...values }).report()
  }
}
