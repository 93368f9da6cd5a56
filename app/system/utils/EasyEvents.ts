export interface EasyEvent<T = unknown> {
  readonly name: string
  readonly value: number | null
  readonly extra: number | null
  readonly payload: T | null
}

type ValueListener<T> = (event: EasyEvent<T>) => void
type VoidListener = () => void
type Registration = { listener: unknown; call: (event: EasyEvent) => void }

const registry = new Map<string, Registration[]>()

/** The app-wide bus: calls the listeners of a name inside `notify`, the last registered first. */
export class EasyEvents {
  /** A `voidListener` hears only events without a payload, a `valueListener` hears all. */
  static register<T = unknown>(
    name: string,
    { valueListener, voidListener }: { valueListener?: ValueListener<T>; voidListener?: VoidListener },
  ): void {
    if (name === '') return
    const registrations = registry.get(name) ?? []
    registry.set(name, registrations)
    if (voidListener) {
      registrations.push({
        listener: voidListener,
        call: ({ payload }) => payload === null && voidListener(),
      })
    } else if (valueListener) {
      registrations.push({ listener: valueListener, call: (event) => valueListener(event as EasyEvent<T>) })
    }
  }

  /** Without a listener, all listeners of the name go. */
  static unregister<T = unknown>(
    name: string,
    { listener = null }: { listener?: ValueListener<T> | VoidListener | null } = {},
  ): void {
    const registrations = registry.get(name) ?? []
    const at = registrations.findIndex((registration) => registration.listener === listener)
    if (listener === null) registry.delete(name)
    else if (at >= 0) registrations.splice(at, 1)
  }

  /** A listener that throws ends the delivery, and its error reaches the sender. */
  static notify<T = unknown>(event: Pick<EasyEvent<T>, 'name'> & Partial<EasyEvent<T>>): void {
    const registrations = registry.get(event.name) ?? []
    const complete = { value: null, extra: null, payload: null, ...event }
    for (const registration of registrations.toReversed()) {
      // An earlier listener may have unregistered this one.
      if (registrations.includes(registration)) registration.call(complete)
    }
  }
}
