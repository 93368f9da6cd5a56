import { createElement } from 'react'
import { KToast } from '#common/ui/toast/KToast.ts'
import {
  type EntryHandle,
  type NavigatorPort,
  type PageEntry,
  type PageOptions,
  type PageScript,
  type Params,
  type RouteEntry,
  rootNavigator,
} from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { RoutePage } from './RoutePage.tsx'
import { RoutePageModel } from './RoutePageModel.ts'
import type { RoutePath } from './RoutePath.ts'

const mainPage: RoutePath = '/home'

/** A server may send links that this version doesn't know. */
function refuse(msg: string): false {
  LogUtil.error({ tag: 'route', msg })
  KToast.show('这个页面打不开了')
  return false
}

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

  /** Fetches a page's script. The page then comes as a whole, with no white one before it. */
  async prepare(path: RoutePath): Promise<void> {
    const route = this.#routeMap.get(path)
    const script = await route?.load().catch(() => null)
    if (route && script) this.#routeMap.set(path, { ...route, script })
  }

  /** Opens a page that has a script of its own but no path. */
  open<P, R>(entry: PageEntry<P, R>, params: NoInfer<P>, options: PageOptions = {}): EntryHandle<R> {
    return this.#navigator.push<R>(
      (life, page) => {
        const isDark = entry.isDark ?? options.statusBarStyle === 'light'
        // What tells of a failure is white, whatever the page would be.
        const colourSigns = (failed: boolean) =>
          this.#navigator.setStatusBarStyle(isDark && !failed ? 'light' : 'dark')
        const opener = (script: PageScript<P, R>) => () => script.open(params, life, page)
        const load = async () => opener(await entry.load())
        const model = life.own(new RoutePageModel(load, life, page, colourSigns))
        if (entry.script) model.open(opener(entry.script))
        else void model.load()
        return createElement(RoutePage, { model, page, isDark, canLeave: () => this.#navigator.canPop })
      },
      { fades: entry.fades, ...options },
    )
  }

  /** Opens a path that needs no parameters; true also when no page has it. */
  jump(path: RoutePath | null, options: { clearStack?: boolean; replace?: boolean } = {}): boolean {
    return this.#jump(path, options)
  }

  /** Null when no page has the path. */
  jumpWithParams<R = unknown>(path: RoutePath, params: Params = {}): EntryHandle<R> | null {
    return this.#openByPath<R>(path, params, path)
  }

  /**
   * Opens the page of a link, whose scheme and host don't matter. Without a query it takes the place of the top
   * page, unless `replace` says no or nothing lies below. With `isDelay` the link waits for the main page.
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
      return refuse(`${url} is no link`)
    }
    // A few paths have no leading slash, and only a link that is nothing but a path can name them.
    const path = /^([a-z][a-z\d+.-]*:|\/)/i.test(url) ? link.pathname : link.pathname.slice(1)
    if (!link.search) return this.#jump(path, { replace: replace && this.#navigator.canPop })
    if (this.#routeMap.get(path)?.onlyWithParams) return refuse(`${path} opens only with its parameters`)
    return this.#openByPath(path, Object.fromEntries(link.searchParams), null) !== null
  }

  /** The link that waits longest. */
  popDelayUrl(): string | null {
    return this.#delayedUrls.shift() ?? null
  }

  #jump(path: string | null, { clearStack = false, replace = false } = {}): boolean {
    if (!path) {
      LogUtil.error({ tag: 'route', msg: `match route failed, url = ${path ?? ''}` })
      return false
    }
    if (this.#routeMap.get(path)?.onlyWithParams) refuse(`${path} opens only with its parameters`)
    else this.#openByPath(path, {}, path, { clear: clearStack, replace })
    return true
  }

  #openByPath<R>(
    path: string,
    params: Params,
    name: string | null,
    options: PageOptions = {},
  ): EntryHandle<R> | null {
    const main = this.#backToMainPage(path)
    if (main) return main as EntryHandle<R>
    const route = this.#routeMap.get(path)
    if (!route) {
      refuse(`no page has the path ${path}`)
      return null
    }
    return this.open(route, params, { name, ...options }) as EntryHandle<R>
  }

  /** There is one main page, and no way back to the launch page. */
  #backToMainPage(path: string): EntryHandle | null {
    const main = path === mainPage || path === '/' ? this.#navigator.find(mainPage) : null
    if (main) this.#navigator.popUntil(mainPage)
    return main
  }
}
