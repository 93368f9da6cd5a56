import { LoginState, LoginType } from '#login'
import { integer } from '#platform'
import { reportTable } from '#tellus'

class Row extends reportTable('lumaroo_loginprocess_page', {
  action: integer,
  type1: integer,
  result: 9999,
}) {}

const results: Partial<Record<LoginType, Partial<Record<LoginState, number>>>> = {
  [LoginType.qq]: { [LoginState.success]: 1, [LoginState.failed]: 2, [LoginState.cancel]: 6 },
  [LoginType.weChat]: { [LoginState.success]: 3, [LoginState.failed]: 4, [LoginState.cancel]: 5 },
}

/** Usage rows of the pages with login buttons. */
export class LoginReport {
  /**
   * 1 the page opened, 2 its QQ button, 3 its WeChat button, 4 the login that started there ended. `type1` is 1 for
   * the launch page and 2 for the mine page.
   */
  static reportEx(action: number, type1: number, { result = 9999 } = {}): void {
    new Row({ action, type1, result }).report()
  }

  /** How an account login ended; -1 for any other login. */
  static getResult(type: LoginType, state: LoginState): number {
    const ofType = results[type]
    return ofType ? (ofType[state] ?? 0) : -1
  }
}
