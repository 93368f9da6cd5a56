import { service } from '../host/service.ts'

/** Texts that must not lie in the clear, such as the login token. */
export interface ProtectedStorage {
  /** Null when nothing readable is kept under this key. */
  read(key: string): Promise<string | null>
  write(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

/** The phone may close the store while the app is away, or just now; the second try opens it anew. */
const twice =
  <A extends unknown[], T>(work: (...args: A) => Promise<T>) =>
  (...args: A) =>
    work(...args).catch(() => {
      opened = null
      return work(...args)
    })

/** AES-GCM under a key that never leaves the browser: scripts can use it but not read it. */
export const protectedStorage = service('protectedStorage', {
  read: twice(async (key: string) => {
    const db = await open()
    const sealed: Sealed | undefined = await settled(db.transaction('texts').objectStore('texts').get(key))
    if (!sealed) return null
    const secret = await secretKey(db)
    try {
      const { iv, data } = sealed
      const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, secret, data)
      return new TextDecoder().decode(plain)
    } catch {
      // Sealed under a key that is gone: nobody will ever read it again.
      return null
    }
  }),
  write: twice(async (key: string, value: string) => {
    const db = await open()
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const plain = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await secretKey(db), plain)
    await committed(db.transaction('texts', 'readwrite').objectStore('texts').put({ iv, data }, key))
  }),
  remove: twice(async (key: string) => {
    const db = await open()
    await committed(db.transaction('texts', 'readwrite').objectStore('texts').delete(key))
  }),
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
  await committed(keys.add(fresh, 'key'))
  return fresh
}

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

/** A full phone takes everything, and gives it up again at the transaction's end. */
async function committed(request: IDBRequest): Promise<void> {
  await settled(request)
  const transaction = request.transaction!
  await new Promise((resolve, reject) => {
    transaction.oncomplete = resolve
    transaction.onabort = () => reject(transaction.error)
  })
}
