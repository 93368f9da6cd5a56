import { type Params, rootNavigator } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { RouteManager } from './RouteManager.ts'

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

  static toPage(path: string, { params }: { params?: Params } = {}): void {
    LogUtil.info({ tag, msg: `toPage(), toPage:${path}` })
    RouteManager.instance.jumpWithParams2(path, params)
  }

  /** Without a listener of its own the page answers the activity pages' usual calls. */
  static toActivityWegPage(
    url: string,
    { pageListener = null, title = null }: { pageListener?: unknown; title?: string | null } = {},
  ): void {
    LogUtil.info({ tag, msg: 'toActivityWegPage(), ' })
    RouteManager.instance.jumpWithParams2('/activity_web_page', { url, title, listener: pageListener })
  }

  /** Back to the nearest page that was opened under this path, else to the first page. */
  static backToPage(path: string): void {
    LogUtil.log({ tag, msg: `backToPage(), ${path}` })
    rootNavigator.popUntil(path)
  }
}
