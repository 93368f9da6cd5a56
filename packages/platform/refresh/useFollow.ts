import { useLayoutEffect, useRef } from 'react'
import type { ChangeNotifier } from '../state/ChangeNotifier.ts'

/** Runs now and at every notification, without a render: for what moves with the finger. */
export function useFollow(notifier: ChangeNotifier | null, react: () => void): void {
  const latest = useRef(react)
  useLayoutEffect(() => {
    latest.current = react
    react()
  })
  useLayoutEffect(() => notifier?.addListener(() => latest.current()), [notifier])
}
