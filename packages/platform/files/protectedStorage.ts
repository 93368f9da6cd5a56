import { service } from '../host/service.ts'

/** Texts that must not lie in the clear, such as the login token. */
export interface ProtectedStorage {
  /** Null when nothing readable is kept under this key. */
  read(key: string): Promise<string | null>
  write(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

/** AES-GCM under a key that never leaves the browser: scripts can use it but not read it. */
export const protectedStorage = service('protectedStorage', {
  async read(key) {
    const db = await open()
    const sealed: Sealed | undefined = await settled(db.transaction('texts').objectStore('texts').get(key))
    if (!sealed) return null
    try {
      const { iv, data } = sealed
      const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await secretKey(db), data)
      return new TextDecoder().decode(plain)
    } catch {
      // Sealed under a key that is gone: nobody will ever read it again.
      return null
    }
  },
  async write(key, value) {
    const db = await open()
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const plain = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await secretKey(db), plain)
    await settled(db.transaction('texts', 'readwrite').objectStore('texts').put({ iv, data }, key))
  },
  async remove(key) {
    const db = await open()
    await settled(db.transaction('texts', 'readwrite').objectStore('texts').delete(key))
  },
})

let opened: Promise<IDBDatabase> | null = null

function open(): Promise<IDBDatabase> {
  if (!opened) {
    const request = indexedDB.open('protected', 1)
    request.onupgradeneeded = () => {
      request.result.createObjectStore('texts')
      request.result.createObjectStore('keys')
    }
    opened = settled(request)
    opened.catch(() => {
      opened = null
    })
  }
  return opened
}

async function secretKey(db: IDBDatabase): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  // One transaction, so that two tabs at their first start agree on one key.
  const keys = db.transaction('keys', 'readwrite').objectStore('keys')
  const kept: CryptoKey | undefined = await settled(keys.get('key'))
  if (kept) return kept
  await settled(keys.add(fresh, 'key'))
  return fresh
}

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}
