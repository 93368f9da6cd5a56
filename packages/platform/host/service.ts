import type { HostServices } from './HostPort.ts'

/** The host's own service if it brings one, else the browser's; looked up at every use. */
export function service<N extends keyof HostServices>(name: N, browser: HostServices[N]): HostServices[N] {
  return new Proxy(browser, {
    get(_, member) {
      const chosen: object = window.xinggang?.host[name] ?? browser
      const value = Reflect.get(chosen, member)
      return typeof value === 'function' ? value.bind(chosen) : value
    },
  })
}
