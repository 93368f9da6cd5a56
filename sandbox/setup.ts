import './layers.css'
// A test file imports testing.ts itself; loaded as the setup file it would be there twice, with two worlds.
import './testing.ts'
import { vi } from 'vitest'
import { configure } from 'vitest-browser-react/pure'
import { K, Language } from '#resources/lang/K.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { initModules } from '../app/initModules.ts'
import { reach } from '../packages/platform/navigator/EchoTaps.ts'
import { cleanBrowser } from './cleanBrowser.ts'

// The file before this one ran in the same browser.
await cleanBrowser()

// As the app runs.
configure({ reactStrictMode: true })
K.setNormalLanguage(Language.cn_zh)
await initModules()
ScreenUtil.init()

// A test taps quicker than any finger, and means each tap.
reach.time = 0

// Its own second is too short on a busy machine.
const { waitFor } = vi
vi.waitFor = (callback, options = {}) =>
  waitFor(callback, {
    timeout: 30_000,
    ...(typeof options === 'number' ? { timeout: options } : options),
  })
