import { KToast } from '#common/ui/toast/KToast.ts'
import { Login, LoginState, LoginType } from '#login'
import { lifecycle, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LoginHelper } from './LoginHelper.ts'

/** The accounts that another app on the phone logs in with. */
export type AccountType = typeof LoginType.qq | typeof LoginType.weChat

/** Tells the fan when that app is missing. */
export async function hasLoginApp(type: AccountType): Promise<boolean> {
  const isInstalled = await LoginHelper.isInstalled(type)
  if (!isInstalled) KToast.show(type === LoginType.qq ? K.qq_no_install : K.wechat_no_install)
  return isInstalled
}

/**
 * Tells the fan and the caller how the login went. Ends then, or soon after the fan has come back from the other app
 * without an outcome.
 */
export async function logInWith(type: AccountType, onOutcome: (state: LoginState) => void): Promise<void> {
  const asker = rootNavigator.top
  const begin = () =>
    LoginHelper.loginAccount(type, {
      listener(endedType, state) {
        // The outcome of another login may come first.
        if (endedType !== type) return
        tellOutcome(state)
        onOutcome(state)
      },
    })
  const releases: (() => void)[] = []
  await new Promise<void>((resolve) => {
    let hasBegun = begin()
    releases.push(
      LoginHelper.registerListener(() => {
        // The phone's own login had to end first.
        const isStillWanted = !hasBegun && !LoginHelper.isAccountLogin && rootNavigator.top === asker
        hasBegun = isStillWanted && begin()
        if (!hasBegun) resolve()
      }),
      lifecycle.onChange(async (state) => {
        if (state !== 'foreground') return
        await FutureUtil.wait(1000)
        if (!Login.isAsking) resolve()
      }),
    )
  })
  for (const release of releases) release()
}

export function tellOutcome(state: LoginState): void {
  if (state === LoginState.success) KToast.show(K.loginSuccess)
  else if (state === LoginState.cancel) KToast.show(K.loginCancel)
  else if (state === LoginState.failed) KToast.show(K.loginFail)
}
