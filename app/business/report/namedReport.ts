import { type ReportTable, reportTable, type ValuesOf } from '#tellus'

type Keys = Parameters<typeof reportTable>[1]
type Values<K extends Keys> = ValuesOf<ReturnType<typeof reportTable<K>>>

interface Options<K extends Keys> {
  isForce?: boolean
  /** What every row tells by itself. */
  always?: () => Values<K>
}

/** The reporter of a table whose events name what they tell; what is not named, or missing, stays unset. */
export function namedReport<K extends Keys>(
  table: ReportTable,
  keys: K,
  { isForce = false, always }: Options<K> = {},
) {
  const Tracer = reportTable(table, keys)
  return {
    reportAll(action: number, named: Values<K> = {}): void {
      const known = Object.entries(named).filter(([, value]) => value !== null && value !== undefined)
      const values = { ...Object.fromEntries(known), ...always?.(), action }
      new Tracer(values as Values<K>).report({ isForce })
    },
  }
}
