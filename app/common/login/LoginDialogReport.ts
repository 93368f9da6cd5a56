import { integer } from '#platform'
import { reportTable } from '#tellus'

class Row extends reportTable('lumaroo_loginprocess_popup', {
  action: integer,
  result: 9999,
  source: integer,
}) {}

/** Usage rows of the login dialog, and of every QQ or WeChat login. */
export class LoginDialogReport {
  /**
   * 1 the dialog opened, 2 a QQ login started, 3 a WeChat login started, 4 the fan closed the dialog, 5 a login
   * that started there ended. Without a source nothing is sent.
   */
  static reportEx(action: number, source: number | null, { result = 9999 } = {}): void {
    if (source !== null) new Row({ action, result, source }).report()
  }
}
