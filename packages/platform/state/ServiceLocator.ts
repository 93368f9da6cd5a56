// biome-ignore lint/suspicious/noExplicitAny: a class is found by identity, whatever its constructor takes
export type ClassOf<T> = abstract new (...args: any[]) => T

/** Process-wide singletons, found by their class. */
export class ServiceLocator {
  readonly #made = new Map<unknown, unknown>()
  readonly #factories = new Map<unknown, () => unknown>()

  registerSingleton<T>(type: ClassOf<T>, instance: T): T {
    this.#made.set(type, instance)
    this.#factories.delete(type)
    return instance
  }

  /** The factory runs at the first look-up. */
  registerLazySingleton<T>(type: ClassOf<T>, factory: () => T): void {
    this.#made.delete(type)
    this.#factories.set(type, factory)
  }

  /** A class whose constructor takes nothing needs no registration. */
  get<T>(type: ClassOf<T>): T {
    if (this.#made.has(type)) return this.#made.get(type) as T
    const factory = this.#factories.get(type)
    if (!factory && type.length > 0) throw new Error(`${type.name} is not registered in the service locator`)
    return this.registerSingleton(type, factory ? (factory() as T) : new (type as new () => T)())
  }
}

export const serviceLocator = new ServiceLocator()
