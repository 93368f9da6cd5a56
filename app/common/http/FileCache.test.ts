import { expect, test } from 'vitest'
import { database, localFiles } from '#platform'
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
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('waves')

  // The phone may clear its temporary files at any time.
  await localFiles.remove(path)
  expect(await (await FileCache.getSingleFile(url)).text()).toBe('waves')
  await localFiles.remove(path)
  await world.fault('/pictures/sea.webp', { status: 404 })
  await expect(FileCache.getPath(url)).rejects.toThrow('404')
})
