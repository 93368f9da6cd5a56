import { expect, test } from 'vitest'
import { localFiles } from '#platform'
import { world } from '#sandbox/testing.ts'
import { FileCache } from './FileCache.ts'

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
