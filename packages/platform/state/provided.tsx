import { createContext, type ReactNode, use, useState } from 'react'
import { type ClassOf, serviceLocator } from './ServiceLocator.ts'

type Provision = readonly [type: ClassOf<unknown>, model: unknown]

const ProvidedContext = createContext<ReadonlyMap<unknown, unknown>>(new Map())

export function provideValue<T>(type: ClassOf<T>, value: T): Provision {
  return [type, value]
}

/** Gives the views below models of their own in place of the app's. Whoever made them releases them. */
export function Provide({ models, children }: { models: readonly Provision[]; children: ReactNode }) {
  const above = use(ProvidedContext)
  const [provided] = useState(() => new Map<unknown, unknown>([...above, ...models]))
  return <ProvidedContext value={provided}>{children}</ProvidedContext>
}

/** The nearest provided instance of a class, else the app's one. */
export function useProvided<T>(type: ClassOf<T>): T {
  const provided = use(ProvidedContext)
  return provided.has(type) ? (provided.get(type) as T) : serviceLocator.get(type)
}
