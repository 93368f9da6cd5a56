import type { Type } from '#platform'
import type { ReportTable } from './ReportTable.ts'
import { type ReportData, Tellus } from './Tellus.ts'

type Value = number | string | null
/**
 * What a key holds until an event sets it. Where every event does, the type of its values stands instead, or null for
 * integers and texts alike.
 */
type Unset = Value | Type<number> | Type<string>
type ValueOfKey<U> =
  U extends Type<infer T> ? T : U extends string ? string : U extends number ? number : Value
type Values<K> = { [Key in keyof K]: ValueOfKey<K[Key]> | null }

/** What the row class of a table is made with. */
export type ValuesOf<Row extends abstract new (...args: never[]) => BaseTracer<never>> = NonNullable<
  ConstructorParameters<Row>[0]
>

/** A usage row: made for one event, filled and sent. A missing value goes out as null; its key never vanishes. */
export abstract class BaseTracer<V extends object = ReportData> {
  abstract readonly tableName: ReportTable
  readonly #data: Record<string, Value> = {}

  constructor(values: { readonly [Key in keyof V]?: Value }) {
    for (const [key, value] of Object.entries<Value | undefined>(values)) this.#data[key] = value ?? null
  }

  put<Key extends keyof V & string>(key: Key, value: V[Key] & Value): this {
    this.#data[key] = value
    return this
  }

  report({ isForce = false } = {}): void {
    Tellus.reportData(this.tableName, this.#data, { isForce })
  }

  toString(): string {
    return `talbeName:${this.tableName}, value:${JSON.stringify(this.#data)}`
  }
}

/** Makes the row class of a table from its keys, in the order in which they are sent. */
export function reportTable<K extends Record<string, Unset>>(tableName: ReportTable, keys: K) {
  const unset = Object.fromEntries(
    Object.entries(keys).map(([key, value]) => [key, typeof value === 'object' ? null : value]),
  )
  return class extends BaseTracer<Values<K>> {
    readonly tableName = tableName

    constructor(values: Partial<Values<K>> = {}) {
      super({ ...unset, ...values })
    }
  }
}
