import { expect, test } from 'vitest'
import { database, localFiles } from '#platform'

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
  const other = new Worker(new URL('./databaseWorker.ts', import.meta.url), { type: 'module' })
  const answer = new Promise((resolve) => {
    other.onmessage = ({ data }) => resolve(data)
  })
  other.postMessage({ id: 1, name: 'test', sql: 'SELECT name FROM sqlite_schema', values: [] })
  expect(await answer).toEqual({ id: 1, rows: [], error: null })
  other.terminate()
})
