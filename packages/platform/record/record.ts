import { LiveRecords } from './LiveRecords.ts'

export type JsonObject = Record<string, unknown>

/** Reads a value that came from outside; a value of the wrong type throws. */
export interface Type<T> {
  fromJson(json: unknown): T
  /** The JSON key of a field, when it is not the snake_case of its name. */
  key?: string
  /** Holds records, so a written form may leave it out when it is empty. */
  nested?: boolean
  /** A record without it can't be read. */
  required?: boolean
  /** What a missing key gives; null unless told. */
  missing?(): T
}

/** A type that has a value for a missing key too, so its field is never empty. */
export interface FilledType<T> extends Type<T> {
  missing(): T
}

/** A record class or any other type that can read JSON. */
export type Readable = Type<unknown>
export type ValueOf<R extends Readable> = R extends new () => infer T
  ? T
  : R extends Type<infer T>
    ? T
    : never

type Fields = Record<string, Readable>
type Values<F extends Fields> = {
  -readonly [K in keyof F]: F[K] extends FilledType<infer T> ? T : ValueOf<F[K]> | null
}

export interface RecordMethods {
  /** This record wherever else it is shown, and itself. */
  readonly everywhere: this[]
  toJson(): JsonObject
  toJSON(): JsonObject
  toString(): string
}

export interface RecordClass<V> {
  new (values?: Partial<V>): V & RecordMethods
  fromJson<T>(this: new () => T, json: unknown): T
  nested: boolean
}

export const text = scalar('text', (json) => typeof json === 'string')<string>()
export const number = scalar('number', (json) => typeof json === 'number')<number>()
export const integer = scalar('integer', Number.isInteger)<number>()
export const boolean = scalar('truth value', (json) => typeof json === 'boolean')<boolean>()
export const jsonObject = scalar('object', isJsonObject)<JsonObject>()
/** Any value, taken as it came. */
export const raw: Type<unknown> = { fromJson: (json) => json }

export function isJsonObject(json: unknown): json is JsonObject {
  return typeof json === 'object' && json !== null && !Array.isArray(json)
}

function scalar(name: string, fits: (json: unknown) => boolean) {
  return <T>(): Type<T> => ({
    fromJson(json) {
      if (fits(json)) return json as T
      throw new TypeError(
        `${name} expected, got ${json === null ? 'null' : Array.isArray(json) ? 'a list' : typeof json}`,
      )
    },
  })
}

/** A list whose empty entries are kept as null, left out, or refused. */
export function listOf<R extends Readable>(type: R): Type<(ValueOf<R> | null)[]>
export function listOf<R extends Readable>(type: R, empty: 'skip' | 'refuse'): Type<ValueOf<R>[]>
export function listOf(type: Readable, empty: 'keep' | 'skip' | 'refuse' = 'keep'): Type<unknown[]> {
  return {
    nested: type.nested ?? false,
    fromJson(json) {
      if (!Array.isArray(json)) throw new TypeError(`list expected, got ${typeof json}`)
      const entries = empty === 'skip' ? json.filter((entry) => entry !== null) : json
      return entries.map((entry) => (entry === null && empty === 'keep' ? null : type.fromJson(entry)))
    },
  }
}

/** A list that loses only the entries that can't be read. */
export function readableOf<R extends Readable>(type: R): Type<ValueOf<R>[]> {
  return {
    nested: type.nested ?? false,
    fromJson: (json) =>
      listOf(raw)
        .fromJson(json)
        .flatMap((entry) => {
          try {
            return [type.fromJson(entry) as ValueOf<R>]
          } catch (error) {
            console.warn(`Left out of a list: ${error}`)
            return []
          }
        }),
  }
}

/** As `readableOf`, and empty where there is no list at all. */
export function lenientListOf<R extends Readable>(type: R): FilledType<ValueOf<R>[]> {
  const list = readableOf(type)
  return {
    nested: list.nested,
    missing: () => [],
    fromJson: (json) => (Array.isArray(json) ? list.fromJson(json) : []),
  }
}

/** A field whose JSON key is not the snake_case of its name. */
export function key<R extends Readable>(name: string, type: R): Type<ValueOf<R>> {
  return { key: name, nested: type.nested ?? false, fromJson: (json) => type.fromJson(json) as ValueOf<R> }
}

/** A field that an answer may not lack. */
export function required<R extends Readable>(type: R): Type<ValueOf<R>> {
  const { key, nested } = type
  return { key, nested, required: true, fromJson: (json) => type.fromJson(json) as ValueOf<R> }
}

/**
 * Declares a record of the server once; its type, reader and writer follow. Every field may be empty (null).
 * With `omitEmpty` the writer leaves out empty records and lists of records. With `hasCopies` a record finds those of the
 * same `id` that other lists and pages have read.
 */
export function record<F extends Fields>(
  fields: F,
  { omitEmpty = false, hasCopies = false } = {},
): RecordClass<Values<F>> {
  const entries = Object.entries(fields).map(([name, type]) => ({
    name,
    type,
    key: type.key ?? name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`),
  }))

  const live = new LiveRecords()

  class Declared implements RecordMethods {
    static nested = true;
    [name: string]: unknown

    constructor(values: JsonObject = {}) {
      for (const { name, type } of entries) this[name] = values[name] ?? type.missing?.() ?? null
    }

    static fromJson(json: unknown) {
      const from = jsonObject.fromJson(json)
      const made = new this()
      for (const { name, key, type } of entries) {
        const value = from[key] ?? null
        try {
          if (value !== null) made[name] = type.fromJson(value)
          else if (type.required) throw new TypeError('missing')
        } catch (error) {
          throw new TypeError(`${this.name}.${key}: ${error instanceof Error ? error.message : error}`)
        }
      }
      if (hasCopies && made.id !== null) live.add(made.id, made)
      return made
    }

    get everywhere(): this[] {
      // One that the app has made itself isn't among them.
      return [...new Set([this, ...(live.of(this.id) as this[])])]
    }

    toJson(): JsonObject {
      const written = entries.filter(({ name, type }) => !(omitEmpty && type.nested && this[name] === null))
      return Object.fromEntries(written.map(({ name, key }) => [key, this[name]]))
    }

    /** Lets `JSON.stringify` write records inside records. */
    toJSON(): JsonObject {
      return this.toJson()
    }

    toString(): string {
      const parts = entries.map(({ name }) => {
        const value = this[name]
        return `${name}: ${typeof value === 'object' ? JSON.stringify(value) : value}`
      })
      return `${this.constructor.name}{${parts.join(', ')}}`
    }
  }
  return Declared as unknown as RecordClass<Values<F>>
}
