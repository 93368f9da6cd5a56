import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginState, LoginType } from '#login'
import { K } from '#resources/lang/K.ts'
import { LoginHelper } from './LoginHelper.ts'

/** The accounts that another app on the phone logs in with. */
export type AccountType = typeof LoginType.qq | typeof LoginType.weChat

/** Tells the fan when that app is missing. */
export async function hasLoginApp(type: AccountType): Promise<boolean> {
  const isInstalled = await LoginHelper.isInstalled(type)
  if (!isInstalled) KToast.show(type === LoginType.qq ? K.qq_no_install : K.wechat_no_install)
  return isInstalled
}

export function tellOutcome(state: LoginState): void {
  if (state === LoginState.success) KToast.show(K.loginSuccess)
  else if (state === LoginState.cancel) KToast.show(K.loginCancel)
  else if (state === LoginState.failed) KToast.show(K.loginFail)
}
