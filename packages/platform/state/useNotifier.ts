import { useCallback } from 'react'
import type { ChangeNotifier } from './ChangeNotifier.ts'
import { type Plain, useWatched } from './useWatched.ts'

/** Renders again whenever the notifier says so; with a selector only when the selected plain value differs. */
export function useNotifier<N extends ChangeNotifier>(notifier: N): N
export function useNotifier<N extends ChangeNotifier, T extends Plain>(notifier: N, select: (from: N) => T): T
export function useNotifier<N extends ChangeNotifier, T extends Plain>(notifier: N, select?: (from: N) => T) {
  const watch = useCallback((onChange: () => void) => notifier.addListener(onChange), [notifier])
  const value = useWatched<Plain>(watch, () => (select ? select(notifier) : notifier.version))
  return select ? value : notifier
}
