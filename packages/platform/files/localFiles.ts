import { service } from '../host/service.ts'
import { writeThroughWorker } from './writeThroughWorker.ts'

export type Directory = 'support' | 'temporary' | 'external'
export type FileContent = Blob | string | BufferSource | ReadableStream<Uint8Array>

export interface FileStat {
  size: number
  /** Milliseconds since the epoch. */
  modified: number
  isDirectory: boolean
}

/** The app's files. Paths begin with the path of one of the phone's directories. */
export interface LocalFiles {
  /** Rejects where the phone has no such directory; only Android has an external one. */
  directory(kind: Directory): Promise<string>
  /** Null when nothing lies there. */
  stat(path: string): Promise<FileStat | null>
  /** The names in a folder; none when there is no such folder. */
  list(path: string): Promise<string[]>
  read(path: string): Promise<Blob>
  /** Written whole or not at all; missing folders are made. */
  write(path: string, content: FileContent): Promise<void>
  /** Moves a file, over an older one if need be. */
  rename(from: string, to: string): Promise<void>
  /** Removes a file, or a folder with all it holds; nothing there is fine. */
  remove(path: string): Promise<void>
  /** An address for pictures and players, which the page may also fetch; `URL.revokeObjectURL` when done. */
  url(path: string): Promise<string>
}

type Folder = FileSystemDirectoryHandle
type Place = { folder: Folder; name: string }
type MovableFile = FileSystemFileHandle & { move(folder: Folder, name: string): Promise<void> }

const unfinished = '.unfinished'
let swept = false

/** The browser's private file system. */
export const localFiles = service('localFiles', {
  directory: async (kind) => ({ support: '/support', temporary: '/tmp', external: '/storage' })[kind],

  async stat(path) {
    const found = await find(path)
    if (!found) return null
    if (found.kind === 'directory') return { size: 0, modified: 0, isDirectory: true }
    const { size, lastModified } = await (found as FileSystemFileHandle).getFile()
    return { size, modified: lastModified, isDirectory: false }
  },

  async list(path) {
    const found = await find(path)
    const names: string[] = []
    if (found?.kind === 'directory') for await (const name of (found as Folder).keys()) names.push(name)
    return names
  },

  read: (path) => fileAt(path).then((file) => file.getFile()),

  async write(path, content) {
    if (!swept) sweep().catch(() => {})
    const draft = await locate(`${unfinished}/${crypto.randomUUID()}`, true)
    const file = (await draft.folder.getFileHandle(draft.name, { create: true })) as MovableFile
    try {
      const target = await locate(path, true)
      const source = content instanceof ReadableStream ? content : new Response(content).body!
      // iPhones before iOS 26 let only a worker write.
      const isWritable: boolean = 'createWritable' in file
      await source.pipeTo(
        isWritable ? await file.createWritable() : writeThroughWorker(unfinished, draft.name),
      )
      await move(file, draft, target)
    } catch (error) {
      await discard(draft)
      throw error
    }
  },

  async rename(from, to) {
    const file = await fileAt(from)
    await move(file as MovableFile, await locate(from), await locate(to, true))
  },

  async remove(path) {
    if (!(await find(path))) return
    const { folder, name } = await locate(path)
    await folder.removeEntry(name, { recursive: true })
  },

  url: async (path) => URL.createObjectURL(await (await fileAt(path)).getFile()),
})

function segmentsOf(path: string): string[] {
  const segments: string[] = []
  for (const segment of path.split('/')) {
    if (segment === '..') segments.pop()
    else if (segment !== '' && segment !== '.') segments.push(segment)
  }
  return segments
}

async function locate(path: string, create = false): Promise<Place> {
  const segments = segmentsOf(path)
  const name = segments.pop()
  if (name === undefined) throw new Error(`Not the path of a file: "${path}"`)
  let folder = await navigator.storage.getDirectory()
  for (const segment of segments) folder = await folder.getDirectoryHandle(segment, { create })
  return { folder, name }
}

async function find(path: string): Promise<FileSystemHandle | null> {
  if (segmentsOf(path).length === 0) return navigator.storage.getDirectory()
  try {
    const { folder, name } = await locate(path)
    return await folder.getFileHandle(name).catch((error) => {
      if (error.name === 'TypeMismatchError') return folder.getDirectoryHandle(name)
      throw error
    })
  } catch (error) {
    // A file in the place of a folder on the way means the same: nothing lies there.
    if (error instanceof DOMException && /^(NotFound|TypeMismatch)Error$/.test(error.name)) return null
    throw error
  }
}

async function move(file: MovableFile, from: Place, to: Place): Promise<void> {
  try {
    await file.move(to.folder, to.name)
  } catch (error) {
    // Chromium 109 and iOS 16 move no file over another, and have a name of their own for that.
    const isTaken = error instanceof DOMException && /^(InvalidModification|Unknown)Error$/.test(error.name)
    const older = isTaken && (await to.folder.getFileHandle(to.name).catch(() => null))
    if (!older) throw error
    await replace(older as MovableFile, file, from, to)
  }
}

async function replace(older: MovableFile, file: MovableFile, from: Place, to: Place): Promise<void> {
  const isWritable: boolean = 'createWritable' in older
  if (isWritable) {
    // It can take the content, which it does at once.
    await (await file.getFile()).stream().pipeTo(await older.createWritable())
    await from.folder.removeEntry(from.name)
    return
  }
  // It waits aside, as the phone may have refused the move for another reason.
  const aside = crypto.randomUUID()
  await older.move(from.folder, aside)
  try {
    await file.move(to.folder, to.name)
  } catch (error) {
    await older.move(to.folder, to.name)
    throw error
  }
  await from.folder.removeEntry(aside)
}

/** A stream that broke off may hold its file a moment longer. */
async function discard({ folder, name }: Place): Promise<void> {
  for (let tries = 10; tries > 0; tries--) {
    try {
      return await folder.removeEntry(name)
    } catch {
      await new Promise((done) => setTimeout(done, 20))
    }
  }
}

async function fileAt(path: string): Promise<FileSystemFileHandle> {
  const found = await find(path)
  if (found?.kind !== 'file') throw new Error(`No file at "${path}"`)
  return found as FileSystemFileHandle
}

/** Drafts of a page that was closed while writing. Younger ones may belong to another tab. */
async function sweep(): Promise<void> {
  swept = true
  const folder = await find(unfinished)
  if (folder?.kind !== 'directory') return
  for await (const [name, draft] of (folder as Folder).entries()) {
    const { lastModified } = await (draft as FileSystemFileHandle).getFile()
    if (Date.now() - lastModified > 86_400_000) await (folder as Folder).removeEntry(name)
  }
}
