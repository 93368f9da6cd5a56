import { BasePageEmptyWidget } from './BasePageEmptyWidget.tsx'

/** Stands in place of what the fan would have seen, had they not closed the login. */
export function LoginFirstWidget({ onLogin }: { onLogin: () => void }) {
  return (
    <BasePageEmptyWidget emptyText="登录后就能看到啦" actionText="去登录" actionCallback={onLogin} isAlone />
  )
}
