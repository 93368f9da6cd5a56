import { NavigatorView, rootNavigator } from '#platform'

export function MyApp() {
  return <NavigatorView navigator={rootNavigator} />
}
