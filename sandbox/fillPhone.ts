import { onTestFinished } from 'vitest'
import { devTools } from './devTools.ts'

const { origin } = location

/** From now on the phone has no room for another file; the returned function makes some, as the test's end does. */
export async function fillPhone(): Promise<() => Promise<void>> {
  const clear = async () => void (await devTools.send('Storage.overrideQuotaForOrigin', { origin }))
  onTestFinished(clear)
  // The browser takes 0 for no limit.
  await devTools.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: 1 })
  return clear
}
