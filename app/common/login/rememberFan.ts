import { LoginHelper } from './LoginHelper.ts'

/**
 * Answers how to ask later whether the fan is still the same: what one account's fan agreed to is not done, or paid, by
 * another. A guest who has logged in meanwhile is.
 */
export function rememberFan(): () => boolean {
  const { isAccountLogin, uid } = LoginHelper
  return () => !isAccountLogin || uid === LoginHelper.uid
}
