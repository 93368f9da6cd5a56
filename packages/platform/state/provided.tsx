import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react'
import { type ClassOf, serviceLocator } from './ServiceLocator.ts'

/** A model for the views below: a ready value, or one that is made at its first use and released with its provider. */
export type Provision = { type: ClassOf<unknown>; value?: unknown; create?: () => unknown }

export function provideValue<T>(type: ClassOf<T>, value: T): Provision {
  return { type, value }
}

export function provideLazily<T>(type: ClassOf<T>, create: () => T): Provision {
  return { type, create }
}

class Scope {
  readonly #made = new Map<unknown, unknown>()
  readonly #owned: unknown[] = []
  readonly provisions: readonly Provision[]
  readonly parent: Scope | null

  constructor(provisions: readonly Provision[], parent: Scope | null) {
    this.provisions = provisions
    this.parent = parent
  }

  find<T>(type: ClassOf<T>): T {
    if (this.#made.has(type)) return this.#made.get(type) as T
    const provision = this.provisions.find((each) => each.type === type)
    if (!provision) {
      return this.parent ? this.parent.find(type) : serviceLocator.get(type)
    }
    const value = provision.create ? provision.create() : provision.value
    if (provision.create) this.#owned.push(value)
    this.#made.set(type, value)
    return value as T
  }

  release(): void {
    for (const value of this.#owned) {
      if (typeof value === 'object' && value && 'dispose' in value && typeof value.dispose === 'function')
        value.dispose()
    }
    this.#owned.length = 0
    this.#made.clear()
  }
}

const ScopeContext = createContext<Scope | null>(null)

export function Provide({ models, children }: { models: readonly Provision[]; children: ReactNode }) {
  const parent = use(ScopeContext)
  const [scope] = useState(() => new Scope(models, parent))
  const isShown = useRef(false)
  useEffect(() => {
    isShown.current = true
    return () => {
      isShown.current = false
      // StrictMode takes each view away once and brings it back at once, with the same models.
      queueMicrotask(() => isShown.current || scope.release())
    }
  }, [scope])
  return <ScopeContext value={scope}>{children}</ScopeContext>
}

/** The nearest provided instance of a class, else the app's one. */
export function useProvided<T>(type: ClassOf<T>): T {
  return use(ScopeContext)?.find(type) ?? serviceLocator.get(type)
}
