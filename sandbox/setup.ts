import './layers.css'
// A test file imports testing.ts itself; loaded as the setup file it would be there twice, with two worlds.
import './testing.ts'
import { aroundEach, vi } from 'vitest'
import { cleanup, configure } from 'vitest-browser-react/pure'
import { rootNavigator } from '#platform'
import { K, Language } from '#resources/lang/K.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { initModules } from '../app/initModules.ts'
import { reach } from '../packages/platform/navigator/EchoTaps.ts'
import { answered } from './answered.ts'
import { cleanBrowser } from './cleanBrowser.ts'
import { world } from './testing.ts'

// The file before this one ran in the same browser.
await cleanBrowser()

// As the app runs.
configure({ reactStrictMode: true })
K.setNormalLanguage(Language.cn_zh)
await initModules()
ScreenUtil.init()

// A test taps quicker than any finger, and means each tap.
reach.time = 0

// What a test leaves under way would use up the next one's faults and be counted there. Its own hooks come first: they
// may ask the server, too.
aroundEach(async (runTest) => {
  await runTest()
  vi.useRealTimers()
  await cleanup()
  if (rootNavigator.top) rootNavigator.push(() => null, { clear: true })
  await world.clearFaults()
  await answered()
})

// Its own second is too short on a busy machine.
const { waitFor } = vi
vi.waitFor = (callback, options = {}) =>
  waitFor(callback, {
    timeout: 30_000,
    ...(typeof options === 'number' ? { timeout: options } : options),
  })
