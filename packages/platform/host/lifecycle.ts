import { service } from './service.ts'

export type LifecycleState = 'foreground' | 'background'

export interface Lifecycle {
  state(): LifecycleState
  /** Tells every change until the returned function is called. */
  onChange(listener: (state: LifecycleState) => void): () => void
}

const state = (): LifecycleState => (document.visibilityState === 'hidden' ? 'background' : 'foreground')

export const lifecycle = service('lifecycle', {
  state,
  onChange(listener) {
    const tell = () => listener(state())
    document.addEventListener('visibilitychange', tell)
    return () => document.removeEventListener('visibilitychange', tell)
  },
})
