import { useCallback, useSyncExternalStore } from 'react'
import type { ChangeNotifier } from './ChangeNotifier.ts'

type Plain = string | number | boolean | null

/** Renders again whenever the notifier says so; with a selector only when the selected plain value differs. */
export function useNotifier<N extends ChangeNotifier>(notifier: N): N
export function useNotifier<N extends ChangeNotifier, T extends Plain>(notifier: N, select: (from: N) => T): T
export function useNotifier<N extends ChangeNotifier, T extends Plain>(notifier: N, select?: (from: N) => T) {
  const subscribe = useCallback(
    (onChange: () => void) => {
      notifier.addListener(onChange)
      return () => notifier.removeListener(onChange)
    },
    [notifier],
  )
  const value = useSyncExternalStore<Plain>(subscribe, () => (select ? select(notifier) : notifier.version))
  return select ? value : notifier
}
