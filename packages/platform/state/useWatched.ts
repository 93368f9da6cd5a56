import { createContext, use, useCallback, useRef, useSyncExternalStore } from 'react'
import type { Life } from '../navigator/Life.ts'

export type Plain = string | number | boolean | null

/** The life of the page or tab that the views below stand in. */
export const LifeContext = createContext<Life | null>(null)

/**
 * Renders again when the watched thing says so and the value differs. Behind a covered page or in an unchosen tab
 * nobody looks: what changes there is drawn once, when it is seen again.
 */
export function useWatched<T extends Plain>(watch: (react: () => void) => () => void, read: () => T): T {
  const life = use(LifeContext)
  const seen = useRef<{ watch: unknown; value: T } | null>(null)
  const subscribe = useCallback(
    (react: () => void) => {
      const stops = [watch(() => life?.covered || react()), life?.onUncover(react)]
      return () => {
        for (const stop of stops) stop?.()
      }
    },
    [watch, life],
  )
  return useSyncExternalStore(subscribe, () => {
    if (seen.current?.watch !== watch || !life?.covered) seen.current = { watch, value: read() }
    return seen.current.value
  })
}
