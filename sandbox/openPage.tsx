import '#common/ui/tokens.css'
import '../app/column.css'
import { cleanup, render } from 'vitest-browser-react'
import { startAppModels } from '#business/model/appModels.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import type { RoutePath } from '#common/route/RoutePath.ts'
import { type EntryHandle, NavigatorView, type Params, rootNavigator } from '#platform'
import { appRoutes } from '../app/routes.ts'

RouteManager.instance.initialize(appRoutes)

/** Shows the app with the main page, or with one page above a stand-in for it. */
export async function showPage<R>(path: RoutePath, params: Params): Promise<EntryHandle<R>> {
  // A test may open one page after another.
  await cleanup()
  startAppModels()
  // A test looks for what is on the page; a slow machine's time for its scripts is not part of that.
  await appRoutes.find((route) => route.path === path)?.load()
  const isMain = path === '/home'
  rootNavigator.push(() => null, { name: isMain ? null : '/home', clear: true })
  if (isMain) RouteManager.instance.jump(path, { clearStack: true })
  const page = isMain ? rootNavigator.find(path) : RouteManager.instance.jumpWithParams(path, params)
  if (!page) throw new Error(`No page has the path ${path}`)
  await render(<NavigatorView navigator={rootNavigator} />)
  return page as EntryHandle<R>
}
