/** Finds the records that stand for the same thing, of which every list and page has read its own. */
export class LiveRecords<T extends object> {
  readonly #byId = new Map<unknown, WeakRef<T>[]>()

  add(id: unknown, record: T): void {
    this.#byId.set(
      id,
      [...this.of(id), record].map((each) => new WeakRef(each)),
    )
  }

  of(id: unknown): T[] {
    return (this.#byId.get(id) ?? []).flatMap((each) => each.deref() ?? [])
  }
}
