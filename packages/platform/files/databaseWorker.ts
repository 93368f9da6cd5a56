import sqlite, { type Database } from '@sqlite.org/sqlite-wasm'

export type SqlValue = string | number | null | Uint8Array
export type Row = Record<string, SqlValue>
export type Query = { id: number; name: string; sql: string; values: SqlValue[] }
export type Answer = { id: number; rows: Row[]; error: string | null }

const opened = new Map<string, Database>()

const opening = sqlite().then(async (sqlite3) => {
  const pool = await sqlite3.installOpfsSAHPoolVfs({ directory: '/.sqlite' }).catch(() => null)
  return (name: string): Database =>
    pool ? new pool.OpfsSAHPoolDb(`/${name}`) : new sqlite3.oo1.DB(':memory:')
})

self.onmessage = async ({ data: { id, name, sql, values } }: MessageEvent<Query>) => {
  try {
    const open = await opening
    const db = opened.get(name) ?? open(name)
    opened.set(name, db)
    const rows = db.exec({ sql, bind: values, rowMode: 'object', returnValue: 'resultRows' }) as Row[]
    self.postMessage({ id, rows, error: null } satisfies Answer)
  } catch (error) {
    self.postMessage({ id, rows: [], error: String(error) } satisfies Answer)
  }
}
