import sqlite, { type Database } from '@sqlite.org/sqlite-wasm'

export type SqlValue = string | number | null | Uint8Array
export type Row = Record<string, SqlValue>
export type Query = { id: number; name: string; sql: string; values: SqlValue[] }
export type Answer = { id: number; rows: Row[]; error: string | null }

const opened = new Map<string, Promise<Database>>()

const loading = sqlite().then(async (sqlite3) => {
  const pool = await sqlite3.installOpfsSAHPoolVfs({ directory: '/.sqlite' }).catch(() => null)
  return { sqlite3, pool }
})

async function open(name: string, triesLeft = 5): Promise<Database> {
  const { sqlite3, pool } = await loading
  if (!pool) return new sqlite3.oo1.DB(':memory:')
  const db = new pool.OpfsSAHPoolDb(`/${name}`)
  try {
    // Waits for the disk now and then, not with every statement; a crash loses the last ones, never the database.
    db.exec('PRAGMA locking_mode = exclusive; PRAGMA journal_mode = wal; PRAGMA synchronous = normal')
    return db
  } catch (error) {
    // Left open, it would hold its lock, and all later statements would find the database busy.
    db.close()
    if (triesLeft === 0) throw error
    await removeSpoilt(name, error)
    await new Promise((done) => setTimeout(done, 100))
    return open(name, triesLeft - 1)
  }
}

/** What can't be read any more would fail at every start. */
async function removeSpoilt(name: string, error: unknown): Promise<void> {
  const { pool } = await loading
  if (!/SQLITE_(NOTADB|CORRUPT)/.test(String(error))) return
  for (const ending of ['', '-wal']) pool?.unlink(`/${name}${ending}`)
}

/** Leaves the files to the next worker. */
async function letGo(name: string, error: unknown): Promise<void> {
  for (const opening of opened.values()) (await opening).close()
  await removeSpoilt(name, error)
  const { pool } = await loading
  pool?.pauseVfs()
}

self.onmessage = async ({ data: { id, name, sql, values } }: MessageEvent<Query>) => {
  try {
    const opening = opened.get(name) ?? open(name)
    opened.set(name, opening)
    opening.catch(() => opened.delete(name))
    const db = await opening
    const rows = db.exec({ sql, bind: values, rowMode: 'object', returnValue: 'resultRows' }) as Row[]
    self.postMessage({ id, rows, error: null } satisfies Answer)
  } catch (error) {
    if (/SQLITE_(ERROR|CONSTRAINT)/.test(String(error))) {
      self.postMessage({ id, rows: [], error: String(error) } satisfies Answer)
      return
    }
    // Not the statement's fault: the phone may have taken the files away, which stay open all the same.
    await letGo(name, error).catch(() => {})
    reportError(error)
  }
}
