type Copies<T extends object> = Set<WeakRef<T>>

/** Finds the records that stand for the same thing, of which every list and page has read its own. */
export class LiveRecords<T extends object> {
  readonly #byId = new Map<unknown, Copies<T>>()
  /** Most records live only as long as their list: what is left of them goes, too. */
  readonly #gone = new FinalizationRegistry<{ id: unknown; copy: WeakRef<T> }>(({ id, copy }) => {
    const copies = this.#byId.get(id)
    copies?.delete(copy)
    if (copies?.size === 0) this.#byId.delete(id)
  })

  add(id: unknown, record: T): void {
    const copies: Copies<T> = this.#byId.get(id) ?? new Set()
    const copy = new WeakRef(record)
    this.#byId.set(id, copies.add(copy))
    this.#gone.register(record, { id, copy })
  }

  of(id: unknown): T[] {
    return [...(this.#byId.get(id) ?? [])].flatMap((copy) => copy.deref() ?? [])
  }
}
