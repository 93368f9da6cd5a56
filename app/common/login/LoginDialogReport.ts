import { handedIn } from '#common/handedIn.ts'

/** Usage rows of the login dialog, and of every QQ or WeChat login. */
export class LoginDialogReport {
  /**
   * 1 the dialog opened, 2 a QQ login started, 3 a WeChat login started, 4 the fan closed the dialog, 5 a login
   * that started there ended. Nothing is sent for a dialog that nobody in particular asked for.
   */
  static reportEx(action: number, source: number | null, { result = 9999 } = {}): void {
    if (source !== null) handedIn.reportRow('lumaroo_loginprocess_popup', { action, result, source })
  }
}
