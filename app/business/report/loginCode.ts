import { LoginHelper } from '#common/login/LoginHelper.ts'

/** How rows tell whether the fan is logged in with an account. */
export const loginCode = () => (LoginHelper.isAccountLogin ? 2 : 1)
