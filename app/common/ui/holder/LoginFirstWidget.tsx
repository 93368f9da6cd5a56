import { useEffect, useEffectEvent, useState } from 'react'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login, LoginState, LoginType } from '#login'
import { BasePageEmptyWidget } from './BasePageEmptyWidget.tsx'
import { LoadingWidget } from './LoadingWidget.tsx'

/** Stands in place of what the fan would have seen, had they not closed the login. */
export function LoginFirstWidget({ onLogin }: { onLogin: () => void }) {
  // Of several requests that need a login only the first one waits for it. The phone's own leaves the fan nothing to do.
  const [isPending, setPending] = useState(LoginHelper.isLoggingIn)
  const onOutcome = useEffectEvent((type: LoginType, state: LoginState) => {
    setPending(false)
    if (state === LoginState.success && (isPending || type !== LoginType.device)) onLogin()
  })
  useEffect(() => LoginHelper.registerListener((type, state) => onOutcome(type, state)), [])
  if (isPending) return <LoadingWidget backgroundColor="var(--notice-ground, #fff)" />
  const logIn = () => {
    // Where the phone's own login has failed, asking again would lead to no other.
    if (Login.isLogined) onLogin()
    else LoginHelper.showLoginUI({ callback: (success) => success || onLogin() })
  }
  return (
    <BasePageEmptyWidget emptyText="登录后就能看到啦" actionText="去登录" actionCallback={logIn} isAlone />
  )
}
