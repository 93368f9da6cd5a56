import { type Browser, type CDPSession, chromium, type Page } from 'playwright'
import { inject, test } from 'vitest'
import type { Platform } from '#platform'
import type { HostCall, SandboxHost } from '#sandbox/host/SandboxHost.ts'
import { WorldControl } from '#sandbox/WorldControl.ts'
import { findChromium } from '../tools/chromium.mjs'

/** The built app on a phone of its own, with a server of its own. */
export class App {
  readonly page: Page
  readonly #address = inject('address')
  readonly #world = `flow-${crypto.randomUUID().slice(0, 8)}`
  readonly server = new WorldControl(`${this.#address}~sandbox/${this.#world}`)
  readonly #devTools: CDPSession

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
    const page = await phone.newPage()
    return new App(page, await phone.newCDPSession(page))
  }

  /** Also starts it again, with what it remembers. */
  async start({ platform = 'android' as Platform, offline = false } = {}): Promise<void> {
    const address = `${this.#address}?alone&platform=${platform}&world=${this.#world}`
    await this.page.goto(offline ? `${address}&offline` : address)
  }

  /** The system's back, as a thumb gives it: no script of the page takes part. */
  async back(): Promise<void> {
    const button = { x: 195, y: 422, button: 'back', clickCount: 1 } as const
    await this.#devTools.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...button })
    await this.#devTools.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...button })
  }

  /** Acts as the phone, or as the person who answers its questions. */
  async phone<T>(act: (host: SandboxHost) => T): Promise<T> {
    const host = await this.page.evaluateHandle(() => window.xinggang?.host as SandboxHost)
    return (await host.evaluate(act as (host: unknown) => T)) as T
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
