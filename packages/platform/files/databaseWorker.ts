import sqlite, { type Database } from '@sqlite.org/sqlite-wasm'

export type SqlValue = string | number | null | Uint8Array
export type Row = Record<string, SqlValue>
export type Query = { id: number; name: string; sql: string; values: SqlValue[] }
export type Answer = { id: number; rows: Row[]; error: string | null }

const opened = new Map<string, Database>()

const opening = sqlite().then(async (sqlite3) => {
  const pool = await sqlite3.installOpfsSAHPoolVfs({ directory: '/.sqlite' }).catch(() => null)
  return (name: string): Database => {
    if (!pool) return new sqlite3.oo1.DB(':memory:')
    const db = new pool.OpfsSAHPoolDb(`/${name}`)
    // Waits for the disk now and then, not with every statement; a crash loses the last ones, never the database.
    db.exec('PRAGMA locking_mode = exclusive; PRAGMA journal_mode = wal; PRAGMA synchronous = normal')
    return db
  }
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
