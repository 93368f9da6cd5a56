import { useCallback } from 'react'
import { useWatched } from './useWatched.ts'

// Records are shared between lists and pagers and changed in place, so identity tells no view that it is out of date.
const versions = new WeakMap<object, number>()
const watchers = new WeakMap<object, Set<() => void>>()

/** Whoever changes a shared record says so, and every view of it follows. */
export function changed(record: object): void {
  versions.set(record, (versions.get(record) ?? 0) + 1)
  for (const watcher of [...(watchers.get(record) ?? [])]) watcher()
}

/** The record itself; the view renders again after every `changed(record)`. */
export function useRecord<T extends object>(record: T): T {
  const watch = useCallback(
    (onChange: () => void) => {
      const of = watchers.get(record) ?? new Set()
      watchers.set(record, of.add(onChange))
      return () => void of.delete(onChange)
    },
    [record],
  )
  useWatched(watch, () => versions.get(record) ?? 0)
  return record
}
