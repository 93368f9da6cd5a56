import { service } from './service.ts'

/** Keeps the screen from going dark. */
export interface WakeLock {
  isOn(): Promise<boolean>
  set(on: boolean): Promise<void>
}

let wanted = false
let held: WakeLockSentinel | null = null

async function hold(): Promise<void> {
  if (!wanted || held || document.visibilityState === 'hidden') return
  const lock = await navigator.wakeLock?.request('screen').catch(() => null)
  if (!lock) return
  if (!wanted || held) return lock.release()
  held = lock
  lock.addEventListener('release', () => {
    held = null
  })
}

// The browser lets go of the lock whenever the page is hidden.
document.addEventListener('visibilitychange', () => void hold())

export const wakeLock = service('wakeLock', {
  isOn: async () => wanted,
  async set(on) {
    wanted = on
    if (on) await hold()
    else await held?.release()
  },
})

let holders = 0
let switching: Promise<void> = Promise.resolve()

/** Keeps the screen awake until the returned function is called, and as long as anyone else does. */
export function keepAwake(): () => void {
  const follow = () => {
    switching = switching.then(async () => {
      const on = holders > 0
      if ((await wakeLock.isOn()) !== on) await wakeLock.set(on)
    })
    switching = switching.catch(() => {})
  }
  let isHeld = true
  holders++
  follow()
  return () => {
    if (!isHeld) return
    isHeld = false
    holders--
    follow()
  }
}
