import { integer } from '#platform'
import { type ReportTable, reportTable } from '#tellus'

type Value = string | number
/** What a key holds when an event names nothing for it. A function is asked at each row. */
type Keys = Record<string, Value | (() => Value)>
type Named<K extends Keys> = {
  [Key in keyof K]?: (K[Key] extends string | (() => string) ? string : number) | null
}

/** The reporter of a table whose rows stand alone: each event names its action and what else it knows. */
export function eventReport<K extends Keys>(table: ReportTable, keys: K, { isForce = false } = {}) {
  const Tracer = reportTable(table, { action: integer })
  const reportAll = (action: number, named: Named<K> = {}) => {
    const row = Object.entries(keys).map(([key, unset]) => {
      const value = named[key] ?? (typeof unset === 'function' ? unset() : unset)
      return [key, value]
    })
    new Tracer({ action, ...Object.fromEntries(row) }).report({ isForce })
  }
  return { reportAll, reportEx: reportAll }
}
