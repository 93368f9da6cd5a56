import { tellFailure } from '#common/http/tellFailure.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { serviceLocator } from '#platform'
import { type Currency, UserModel } from './UserModel.ts'

/**
 * Whether the fan has so much. Asks the server before it says no: the app may not know of all that they have. Null when
 * that stays unknown, and they know why.
 */
export async function canPay(kind: Currency, price: number): Promise<boolean | null> {
  const user = serviceLocator.get(UserModel)
  const hasEnough = () => (user.balance(kind) ?? -1) >= price
  if (hasEnough()) return true
  let isGivenUp = false
  const onCancel = () => {
    isGivenUp = true
  }
  const news = await new LoadingWidget({ after: 200, onCancel }).during(user.refreshUserInfo())
  if (isGivenUp) return null
  if (!news.failed) return hasEnough()
  tellFailure(news)
  return null
}
