import { expect, test, vi } from 'vitest'
import { protectedStorage } from '#platform'
import { startHost } from '#sandbox/testing.ts'

test('keeps a secret that is not readable in the store itself', async () => {
  await Promise.all([protectedStorage.write('token', '星港-123'), protectedStorage.write('other', 'x')])
  expect(await protectedStorage.read('token')).toBe('星港-123')
  expect(await protectedStorage.read('other')).toBe('x')

  const db = await new Promise<IDBDatabase>((resolve) => {
    const request = indexedDB.open('protected')
    request.onsuccess = () => resolve(request.result)
  })
  const stored = await new Promise<{ data: ArrayBuffer }>((resolve) => {
    const request = db.transaction('texts').objectStore('texts').get('token')
    request.onsuccess = () => resolve(request.result)
  })
  db.close()
  expect(new TextDecoder().decode(stored.data)).not.toContain('123')

  await protectedStorage.remove('token')
  expect(await protectedStorage.read('token')).toBeNull()
})

test('what a full phone takes and gives up again is not kept', async () => {
  const { put } = IDBObjectStore.prototype
  const full = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (
    this: IDBObjectStore,
    ...args
  ) {
    const request = put.apply(this, args)
    request.addEventListener('success', () => request.transaction?.abort())
    return request
  })
  const isKept = (text: string) =>
    protectedStorage.write('token', text).then(
      () => true,
      () => false,
    )
  expect(await isKept('abc')).toBe(false)
  full.mockRestore()
  expect(await isKept('abc')).toBe(true)
})

test("uses the phone's own store where there is one", async () => {
  const kept = new Map<string, string>()
  startHost('ios').protectedStorage = {
    read: async (key) => kept.get(key) ?? null,
    write: async (key, value) => void kept.set(key, value),
    remove: async (key) => void kept.delete(key),
  }
  await protectedStorage.write('token', 'abc')
  expect(kept.get('token')).toBe('abc')
  startHost('android')
})
