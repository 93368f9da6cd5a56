import { spawnSync } from 'node:child_process'
import { createReadStream, createWriteStream, existsSync } from 'node:fs'
import { mkdir, rename } from 'node:fs/promises'
import { pipeline } from 'node:stream/promises'
import { fileURLToPath } from 'node:url'
import { createBrotliDecompress } from 'node:zlib'
import type { BrowserContext } from 'playwright'

const packed = fileURLToPath(new URL('../node_modules/@sparticuz/chromium/bin/chromium.br', import.meta.url))
const folder = fileURLToPath(new URL('../node_modules/.cache/', import.meta.url))

/** Chromium 109, the oldest that the app promises to run in; null where it can't start: it knows only Linux on x64. */
export async function oldestChromium(): Promise<string | null> {
  if (process.platform !== 'linux' || process.arch !== 'x64') return null
  const path = `${folder}chromium-109`
  if (!existsSync(path)) {
    const draft = `${path}-${process.pid}`
    await mkdir(folder, { recursive: true })
    await pipeline(
      createReadStream(packed),
      createBrotliDecompress(),
      createWriteStream(draft, { mode: 0o755 }),
    )
    await rename(draft, path)
  }
  return spawnSync(path, ['--version', '--no-sandbox']).status === 0 ? path : null
}

/** Takes from a browser of today what an iPhone with iOS 16.4 lacks. */
export async function makeOldestIphone(phone: BrowserContext): Promise<void> {
  await phone.addInitScript(() => {
    const missing: [object, string[]][] = [
      [URL, ['canParse']],
      [AbortSignal, ['any']],
      [Element.prototype, ['checkVisibility']],
      [HTMLElement.prototype, ['popover', 'showPopover', 'hidePopover', 'togglePopover']],
      [FileSystemFileHandle.prototype, ['createWritable']],
      [Document.prototype, ['startViewTransition']],
      [window, ['requestIdleCallback', 'scheduler', 'navigation']],
    ]
    for (const [owner, names] of missing) for (const name of names) Reflect.deleteProperty(owner, name)
  })
  // Nobody knows the property under this name.
  await phone.route(/\/assets\/.*\.(js|css)$/, async (route) => {
    const response = await route.fetch()
    const body = (await response.text()).replaceAll('content-visibility', 'x-visibility')
    await route.fulfill({ response, body })
  })
}
