import { expect, test } from 'vitest'
import { database, localFiles } from '#platform'
import { clearPhone } from '#sandbox/clearPhone.ts'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { world } from '#sandbox/testing.ts'
import { FileCache } from './FileCache.ts'

test('what ran out a month ago is gone after the first use, what ran out lately serves without a network', async () => {
  const db = database('file_cache')
  await db`CREATE TABLE files (url TEXT PRIMARY KEY, path TEXT, valid_until INTEGER)`
  const keep = async (name: string, days: number) => {
    const url = `${world.address}/lost/${name}`
    await localFiles.write(`/tmp/${name}`, name)
    await db`INSERT INTO files VALUES (${url}, ${`/tmp/${name}`}, ${Date.now() - days * 86_400_000})`
    return url
  }
  const old = await keep('old.json', 31)
  const recent = await keep('recent.json', 29)
  expect(await (await FileCache.getSingleFile(recent)).text()).toBe('recent.json')
  expect(await localFiles.stat('/tmp/old.json')).toBeNull()
  await expect(FileCache.getPath(old)).rejects.toThrow('404')
})

test('a file is fetched once and lies under its own ending, until it is removed', async () => {
  const url = `${world.address}/pictures/sea.webp?w=100`
  await world.fault('/pictures/sea.webp', { body: 'sea' })
  const path = await FileCache.getPath(url)
  expect(path).toMatch(/\.webp$/)
  expect(await (await localFiles.read(path)).text()).toBe('sea')

  await world.fault('/pictures/sea.webp', { body: 'waves' })
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('sea')
  expect(await world.requests('/pictures/sea.webp')).toHaveLength(1)

  await FileCache.remove(url)
  await world.fault('/pictures/sea.webp', { status: 404, times: 1 })
  await expect(FileCache.getSingleFile(url)).rejects.toThrow('404')
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('waves')

  // The phone may clear its temporary files at any time.
  await localFiles.remove(path)
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('waves')
  await localFiles.remove(path)
  await world.fault('/pictures/sea.webp', { status: 404 })
  await expect(FileCache.getPath(url)).rejects.toThrow('404')
})

test('a full phone reads every file all the same; who needs a path gets an old copy, or none', async () => {
  const url = `${world.address}/pictures/pier.webp`
  await world.fault('/pictures/pier.webp', { body: 'pier' })
  const clear = await fillPhone()
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('pier')
  await expect(FileCache.getPath(url)).rejects.toThrow('quota')

  await clear()
  const path = await FileCache.getPath(url)
  await database('file_cache')`UPDATE files SET valid_until = ${Date.now() - 1} WHERE url = ${url}`
  await world.fault('/pictures/pier.webp', { body: 'fog' })
  await fillPhone()
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('fog')
  expect(await FileCache.getPath(url)).toBe(path)
  expect(await (await localFiles.read(path)).text()).toBe('pier')

  // When the app starts again, it doesn't even open its index.
  await database('file_cache')`DELETE FROM files`.catch(() => {})
  expect(await FileCache.getPath(url)).toBe(path)
  await world.fault('/pictures/pier.webp', { status: 500 })
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('pier')
})

test('files that the phone has taken away are fetched and kept again, also side by side', async () => {
  const names = ['a', 'b', 'c', 'd']
  for (const name of names) await world.fault(`/taken/${name}`, { body: name })
  const read = async (name: string) =>
    (await FileCache.getSingleFile(`${world.address}/taken/${name}`)).text()
  await read('a')
  await clearPhone()
  expect(await Promise.all(names.map(read))).toEqual(names)
  await world.reset()
  expect(await Promise.all(names.map(read))).toEqual(names)
  expect(await world.requests()).toEqual([])
})
