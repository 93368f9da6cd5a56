import { createElement } from 'react'
import { type NavigatorPort, type PageOptions, type Params, type RouteEntry, rootNavigator } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { RoutePage } from './RoutePage.tsx'
import { RoutePageModel } from './RoutePageModel.ts'

/** Opens pages by their path, and links. */
export class RouteManager {
  static readonly instance = new RouteManager(rootNavigator)

  readonly #navigator: NavigatorPort
  readonly #routeMap = new Map<string, RouteEntry>()
  readonly #delayedUrls: string[] = []

  constructor(navigator: NavigatorPort) {
    this.#navigator = navigator
  }

  /** The features' pages are handed in from above. */
  initialize(routes: readonly RouteEntry[]): void {
    for (const route of routes) this.#routeMap.set(route.path, route)
  }

  /** Opens a path that needs no parameters; true also when no page has it. */
  jump(path: string | null, { clearStack = false, replace = false } = {}): boolean {
    if (!path) {
      LogUtil.error({ tag: 'route', msg: `match route failed, url = ${path ?? ''}` })
      return false
    }
    const route = this.#routeMap.get(path)
    if (route && !route.onlyWithParams) this.#open(route, {}, { name: path, clear: clearStack, replace })
    return true
  }

  /** Opens a page without a name, so that `RouteToPage.backToPage` passes it. */
  jumpWithParams(path: string, params: Params = {}): boolean {
    return this.#openByPath(path, params, null)
  }

  jumpWithParams2(path: string, params: Params = {}): boolean {
    return this.#openByPath(path, params, path)
  }

  /**
   * Opens the page of a link, whose scheme and host don't matter. Without a query it takes the place of the top
   * page, unless `replace` says no. With `isDelay` the link waits for the main page.
   */
  jumpByUrl(url: string | null, { isDelay = false, replace = true } = {}): boolean {
    if (isDelay && url !== null) {
      this.#delayedUrls.push(url)
      return true
    }
    if (!url) return false
    let link: URL
    try {
      link = new URL(url, 'https://app/')
    } catch {
      return false
    }
    // A few paths have no leading slash, and only a link that is nothing but a path can name them.
    const path = /^([a-z][a-z\d+.-]*:|\/)/i.test(url) ? link.pathname : link.pathname.slice(1)
    if (link.search) return this.jumpWithParams(path, Object.fromEntries(link.searchParams))
    return this.jump(path, { replace })
  }

  /** The link that waits longest. */
  popDelayUrl(): string | null {
    return this.#delayedUrls.shift() ?? null
  }

  #openByPath(path: string, params: Params, name: string | null): boolean {
    const route = this.#routeMap.get(path)
    if (!route) return false
    this.#open(route, params, { name })
    return true
  }

  #open(route: RouteEntry, params: Params, options: PageOptions): void {
    this.#navigator.push((life) => {
      const model = life.own(new RoutePageModel(route, params, life))
      void model.load()
      return createElement(RoutePage, { model, navigator: this.#navigator })
    }, options)
  }
}
