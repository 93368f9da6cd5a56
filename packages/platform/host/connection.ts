import { service } from './service.ts'

export type ConnectionKind = 'none' | 'mobile' | 'wifi'

export interface Connection {
  kind(): Promise<ConnectionKind>
  /** Tells every change until the returned function is called. */
  onChange(listener: (kind: ConnectionKind) => void): () => void
}

// Mobile browsers alone name the kind; anything else that is connected counts as Wi-Fi.
const information = (navigator as Navigator & { connection?: EventTarget & { type?: string } }).connection

function kind(): ConnectionKind {
  if (!navigator.onLine) return 'none'
  return information?.type === 'cellular' ? 'mobile' : 'wifi'
}

export const connection = service('connection', {
  kind: async () => kind(),
  onChange(listener) {
    let last = kind()
    const stop = new AbortController()
    const check = () => {
      const now = kind()
      if (now === last) return
      last = now
      listener(now)
    }
    window.addEventListener('online', check, stop)
    window.addEventListener('offline', check, stop)
    information?.addEventListener('change', check, stop)
    return () => stop.abort()
  },
})
