import { type Browser, type CDPSession, chromium, type Locator, type Page } from 'playwright'
import { inject, test } from 'vitest'
import type { ConnectionKind, Platform } from '#platform'
import type { HostCall, SandboxHost } from '#sandbox/host/SandboxHost.ts'
import { WorldControl } from '#sandbox/WorldControl.ts'
import { reach } from '../packages/platform/navigator/EchoTaps.ts'
import { findChromium } from '../tools/chromium.mjs'

/** The built app on a phone of its own, with a server of its own. */
export class App {
  readonly page: Page
  readonly #address = inject('address')
  readonly #world = `flow-${crypto.randomUUID().slice(0, 8)}`
  readonly server = new WorldControl(`${this.#address}~sandbox/${this.#world}`)
  readonly #devTools: CDPSession
  #tapped = { x: 0, y: 0, time: 0 }

  private constructor(page: Page, devTools: CDPSession) {
    this.page = page
    this.#devTools = devTools
  }

  static async install(browser: Browser): Promise<App> {
    const phone = await browser.newContext({
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
      locale: 'zh-CN',
    })
    // Only a failing walk waits that long.
    phone.setDefaultTimeout(60_000)
    const page = await phone.newPage()
    return new App(page, await phone.newCDPSession(page))
  }

  /** Also starts it again, with what it remembers. With `asks` the phone shows its questions and its panel. */
  async start({ platform = 'android' as Platform, offline = false, asks = false } = {}): Promise<void> {
    const address = `${this.#address}?platform=${platform}&world=${this.#world}`
    await this.page.goto(`${address}${offline ? '&offline' : ''}${asks ? '' : '&alone'}`)
  }

  /** Starts it for the first time and goes in as a guest or with an account. */
  async enter(way: '立即体验' | 'QQ登录' | '微信登录' = 'QQ登录', platform?: Platform): Promise<void> {
    await this.start({ platform })
    await this.tap('同意')
    await this.tap(way)
    await this.mainPage.waitFor()
  }

  /** The same on a phone that asks; the second of its accounts is new and owns nothing. */
  async enterAsked(account: '同意' | '换一个账号' = '同意'): Promise<void> {
    await this.start({ asks: true })
    await this.tap('同意')
    await this.tap('QQ登录')
    await this.answer(/使用以下权限/, '允许')
    await this.answer('QQ登录', account)
    await this.mainPage.waitFor()
  }

  /** Answers a question of the phone. */
  async answer(question: string | RegExp, choice: string): Promise<void> {
    await this.tap(this.page.getByRole('dialog', { name: question }).getByRole('button', { name: choice }))
  }

  /** Taps a button by its name, or something else. */
  async tap(target: string | RegExp | Locator): Promise<void> {
    const element = typeof target === 'string' || target instanceof RegExp ? this.button(target) : target
    const place = await element.evaluate(async (button) => {
      // On a busy machine a finger misses what is still on its way.
      const screen = button.closest('[data-place]')
      const parts = screen ? [screen, ...screen.children] : []
      const moves = parts.flatMap((part) => part.getAnimations())
      await Promise.allSettled(moves.map(({ finished }) => finished))
      button.scrollIntoView({ block: 'nearest', behavior: 'instant' })
      const { x, y, width, height } = button.getBoundingClientRect()
      return { x: x + width / 2, y: y + height / 2 }
    })
    // Of two quick taps at one place the app takes only the first.
    const isNear = Math.hypot(place.x - this.#tapped.x, place.y - this.#tapped.y) < reach.distance
    if (isNear) await this.page.waitForTimeout(Math.max(0, this.#tapped.time + reach.time + 100 - Date.now()))
    await element.tap()
    this.#tapped = { ...place, time: Date.now() }
  }

  get mainPage(): Locator {
    return this.page.getByRole('navigation').getByRole('button', { name: '星港' })
  }

  button(name: string | RegExp): Locator {
    return this.page.getByRole('button', { name, exact: true })
  }

  text(text: string | RegExp): Locator {
    return this.page.getByText(text, { exact: true })
  }

  async network(kind: ConnectionKind): Promise<void> {
    await this.phone((phone, value) => phone.network.set(value), kind)
  }

  /** The system's back, as a thumb gives it: no script of the page takes part. */
  async back(): Promise<void> {
    const button = { x: 195, y: 422, button: 'back', clickCount: 1 } as const
    await this.#devTools.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...button })
    await this.#devTools.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...button })
  }

  /** Acts as the phone, or as the person who answers its questions. */
  async phone<T, A>(act: (host: SandboxHost, arg: A) => T, arg?: A): Promise<T> {
    const host = await this.page.evaluateHandle(() => window.xinggang?.host as SandboxHost)
    return (await host.evaluate(act as (host: unknown, arg: unknown) => T, arg)) as T
  }

  /** What the phone was asked on one of its channels since the last start. */
  async calls(channel: string, method?: string): Promise<HostCall[]> {
    const traffic = await this.phone((host) => JSON.stringify(host.traffic))
    return (JSON.parse(traffic) as HostCall[]).filter(
      (call) => call.channel === channel && (method === undefined || call.method === method),
    )
  }
}

/** A test that walks through the app as a fan would; it gets `app`, not yet started. */
export const flow = test.extend<{ browser: Browser; app: App }>({
  browser: [
    // biome-ignore lint/correctness/noEmptyPattern: Vitest reads from the pattern what a fixture needs
    async ({}, use) => {
      const browser = await chromium.launch({ executablePath: findChromium() ?? undefined })
      await use(browser)
      await browser.close()
    },
    { scope: 'file' },
  ],
  app: async ({ browser }, use) => {
    const app = await App.install(browser)
    await use(app)
    await app.page.context().close()
  },
})
