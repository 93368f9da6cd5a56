import { expect, test, vi } from 'vitest'
import { database, localFiles } from '#platform'
import { clearPhone } from '#sandbox/clearPhone.ts'

/** A start of its own: one statement, and the files are free again. */
async function runAlone(sql: string): Promise<unknown> {
  const worker = new Worker(new URL('./databaseWorker.ts', import.meta.url), { type: 'module' })
  const answer = new Promise((resolve) => {
    worker.onmessage = ({ data }) => resolve(data)
  })
  worker.postMessage({ id: 1, name: 'test', sql, values: [] })
  return answer.finally(() => worker.terminate())
}

/** As a phone does that loses its power: the files are there, and hold something else. */
async function spoil(folder: FileSystemDirectoryHandle): Promise<void> {
  for await (const entry of folder.values()) {
    if (entry instanceof FileSystemDirectoryHandle) await spoil(entry)
    if (!(entry instanceof FileSystemFileHandle) || (await entry.getFile()).size <= 4096) continue
    const file = await vi.waitFor(() => entry.createWritable({ keepExistingData: true }))
    await file.write({ type: 'write', position: 4096, data: 'x'.repeat(4096) })
    await file.close()
  }
}

test('a database that cannot be read any more begins anew', async () => {
  await runAlone('CREATE TABLE old (id INTEGER)')
  await spoil(await (await navigator.storage.getDirectory()).getDirectoryHandle('.sqlite'))
  expect(await runAlone('SELECT name FROM sqlite_schema')).toEqual({ id: 1, rows: [], error: null })
})

test('keeps rows and binds every value', async () => {
  const db = database('test')
  const url = "x'); DROP TABLE files; --"
  await db`CREATE TABLE files (url TEXT PRIMARY KEY, size INTEGER)`
  await db`INSERT INTO files VALUES (${url}, ${7}), (${'b'}, ${null})`
  expect(await db`SELECT * FROM files WHERE url = ${url}`).toEqual([{ url, size: 7 }])
  expect(await db`SELECT count(*) AS n FROM files`).toEqual([{ n: 2 }])
  await expect(db`SELECT * FROM missing`).rejects.toThrow('no such table')
  expect(await localFiles.list('/.sqlite')).not.toEqual([])
})

test('a second tab works without the files of the first', async () => {
  const db = database('test')
  await db`CREATE TABLE IF NOT EXISTS here (id INTEGER)`
  expect(await runAlone('SELECT name FROM sqlite_schema')).toEqual({ id: 1, rows: [], error: null })
})

test('after the phone has taken its files away a database begins anew in others', async () => {
  const db = database('test')
  const create = () => db`CREATE TABLE IF NOT EXISTS taken (id INTEGER)`
  const insert = () => db`INSERT INTO taken VALUES (7)`
  await create()
  await clearPhone()
  const outcomes = await Promise.allSettled([insert(), insert(), insert()])
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected'])
  await create()
  await insert()
  expect(await db`SELECT * FROM taken`).toEqual([{ id: 7 }])
  expect(await localFiles.list('/.sqlite')).not.toEqual([])
})

test('so it does when only a table turns out to be unreadable', async () => {
  const db = database('test')
  await db`CREATE TABLE spoilt (url TEXT PRIMARY KEY)`
  await db`PRAGMA writable_schema = on`
  await db`UPDATE sqlite_schema SET rootpage = rootpage + 1 WHERE name = 'spoilt'`
  await db`PRAGMA writable_schema = reset`
  await expect(db`SELECT rowid FROM spoilt NOT INDEXED`).rejects.toThrow('CORRUPT')
  expect(await db`SELECT name FROM sqlite_schema`).toEqual([])
})
