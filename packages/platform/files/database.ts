import type { Answer, Query, Row, SqlValue } from './databaseWorker.ts'

/**
 * Runs one statement and answers its rows. What is written as `${value}` is always bound, so no value can
 * change the statement: db`SELECT path FROM files WHERE url = ${url}`
 */
export type Database = (statement: TemplateStringsArray, ...values: SqlValue[]) => Promise<Row[]>

type Waiting = { resolve: (rows: Row[]) => void; reject: (error: Error) => void }

let worker: Worker | null = null
let asked = 0
const waiting = new Map<number, Waiting>()

/**
 * A database on the browser's private files; in memory where it gets none. When they are lost it begins anew, without a
 * table.
 */
export function database(name: string): Database {
  return ({ raw }, ...values) =>
    new Promise((resolve, reject) => {
      worker ??= start()
      waiting.set(++asked, { resolve, reject })
      worker.postMessage({ id: asked, name, sql: raw.join('?'), values } satisfies Query)
    })
}

/** SQLite and its worker load with the first statement. */
function start(): Worker {
  const started = new Worker(new URL('./databaseWorker.ts', import.meta.url), { type: 'module' })
  started.onmessage = ({ data: { id, rows, error } }: MessageEvent<Answer>) => {
    if (error === null) waiting.get(id)?.resolve(rows)
    else waiting.get(id)?.reject(new Error(error))
    waiting.delete(id)
  }
  // It did not start, or can't go on. The next statement starts another one.
  started.onerror = (event) => {
    event.preventDefault()
    // Statements that ran side by side fail one after the other.
    if (worker !== started) return
    started.terminate()
    for (const { reject } of waiting.values()) reject(new Error(`The database has ended: ${event.message}`))
    waiting.clear()
    worker = null
  }
  return started
}
