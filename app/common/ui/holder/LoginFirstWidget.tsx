import { useEffect, useEffectEvent } from 'react'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginState, LoginType } from '#login'
import { BasePageEmptyWidget } from './BasePageEmptyWidget.tsx'

/** Stands in place of what the fan would have seen, had they not closed the login. */
export function LoginFirstWidget({ onLogin }: { onLogin: () => void }) {
  const tryAgain = useEffectEvent(onLogin)
  // Of several requests that need an account only the first one waits for the login.
  useEffect(() => {
    return LoginHelper.registerListener((type, state) => {
      if (state === LoginState.success && type !== LoginType.device) tryAgain()
    })
  }, [])
  return (
    <BasePageEmptyWidget emptyText="登录后就能看到啦" actionText="去登录" actionCallback={onLogin} isAlone />
  )
}
