/*
 * Checks when the medium font is fetched, kept on the phone and added to the document. Each start
 * imports the module afresh, while the stored files and document.fonts outlast it, as the page
 * itself isn't reloaded. Tests therefore remove the stored fonts or compare with the number of
 * faces before.
 */
import { expect, test, vi } from 'vitest'
import { localFiles } from '#platform'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { host, startHost } from '#sandbox/testing.ts'
import { settings } from '#settings'

const fetched = vi.spyOn(window, 'fetch')
let starts = 0

/** A start of the app, up to the first two medium texts: its own copy of the module. */
async function start() {
  // Another query makes another module for the browser, so nothing that an earlier start
  // remembered carries over.
  const copy = new URL(`./SourceHanSansFont.ts?start=${++starts}`, import.meta.url).href
  const font: typeof import('./SourceHanSansFont.ts') = await import(/* @vite-ignore */ copy)
  // Cleared here, the spy counts the fetches of this start alone.
  fetched.mockClear()
  await font.SourceHanSansFont.init()
  expect(fetched).not.toHaveBeenCalled()
  font.mediumFamily()
  return font.mediumFamily()
}

test('the font is fetched once for all starts, and only the expected file is used and kept', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { mediumFont } = settings
  settings.mediumFont = { ...mediumFont, sha256: '0'.repeat(64) }
  await start()
  await vi.waitFor(() => expect(log).toHaveBeenCalled())
  expect(await localFiles.list('/support/fonts')).toEqual([])
  expect(document.fonts.size).toBe(0)

  settings.mediumFont = mediumFont
  await start()
  await vi.waitFor(() => expect(document.fonts.size).toBe(1))
  expect(fetched).toHaveBeenCalledOnce()
  await start()
  // Two faces though one file was fetched: the second start added its own from the kept copy.
  await vi.waitFor(() => expect(document.fonts.size).toBe(2))
  expect(fetched).not.toHaveBeenCalled()
})

test('a font that was lost on its way comes when the network is back', async () => {
  const log = vi.spyOn(console, 'error').mockReset()
  await localFiles.remove('/support/fonts')
  const before = document.fonts.size
  // Just the first fetch fails; the next goes through to the real one, which makes two calls in
  // all.
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await start()
  await vi.waitFor(() => expect(log).toHaveBeenCalled())
  expect(document.fonts.size).toBe(before)
  host.network.set('none')
  host.network.set('wifi')
  await vi.waitFor(() => expect(document.fonts.size).toBe(before + 1))
  expect(fetched).toHaveBeenCalledTimes(2)
})

test('on a full phone the font serves without being kept', async () => {
  await localFiles.remove('/support/fonts')
  await fillPhone()
  const before = document.fonts.size
  await start()
  await vi.waitFor(() => expect(document.fonts.size).toBe(before + 1))
  expect(await localFiles.list('/support/fonts')).toEqual([])
})

test('without a checksum to know it by the font is not fetched at all', async () => {
  const { mediumFont } = settings
  settings.mediumFont = { ...mediumFont, url: `${mediumFont.url}?unknown`, sha256: '' }
  // Watching the directory shows that not even a kept copy is looked for.
  const looked = vi.spyOn(localFiles, 'directory')
  await start()
  // Nothing signals that a fetch didn't happen, so the test allows it some time.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(fetched).not.toHaveBeenCalled()
  expect(looked).not.toHaveBeenCalled()
  settings.mediumFont = mediumFont
})

test('an iPhone has the weight itself', async () => {
  startHost('ios')
  expect(await start()).toEqual({})
  expect(fetched).not.toHaveBeenCalled()
})
