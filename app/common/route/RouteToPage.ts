import { type EntryHandle, rootNavigator } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { RouteManager } from './RouteManager.ts'
import type { ParamsOf, RoutePath } from './RoutePath.ts'

const tag = 'RouteToPage'

/** Opens and leaves pages from anywhere. */
export class RouteToPage {
  static toMain(): void {
    LogUtil.log({ tag, msg: 'toMain(), ' })
    rootNavigator.popToFirst()
  }

  static back(): void {
    LogUtil.log({ tag, msg: 'back(), ' })
    rootNavigator.pop()
  }

  /** Null when no page has the path; else `closed` brings what the page answers. */
  static toPage<Path extends RoutePath>(
    path: Path,
    { params }: { params?: ParamsOf<Path> } = {},
  ): EntryHandle | null {
    LogUtil.info({ tag, msg: `toPage(), toPage:${path}` })
    return RouteManager.instance.jumpWithParams(path, params)
  }

  /** Without a listener of its own the page answers the activity pages' usual calls. */
  static toActivityWegPage(
    url: string,
    { pageListener = null, title = null }: { pageListener?: unknown; title?: string | null } = {},
  ): EntryHandle | null {
    LogUtil.info({ tag, msg: 'toActivityWegPage(), ' })
    return RouteManager.instance.jumpWithParams('/activity_web_page', { url, title, listener: pageListener })
  }

  /** Back to the nearest page that was opened under this path, else to the first page. */
  static backToPage(path: RoutePath): void {
    LogUtil.log({ tag, msg: `backToPage(), ${path}` })
    rootNavigator.popUntil(path)
  }
}
