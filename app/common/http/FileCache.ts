import { database, fileEndingOf, localFiles } from '#platform'
import { MD5Utils } from '#system/utils/MD5Utils.ts'
import { HttpRequest } from './HttpRequest.ts'

const week = 7 * 86_400_000
const month = 30 * 86_400_000
const db = database('file_cache')
let opening: Promise<void> | null = null

/** What ran out serves on without a network, but not for ever. */
async function open(): Promise<void> {
  await db`CREATE TABLE IF NOT EXISTS files (url TEXT PRIMARY KEY, path TEXT, valid_until INTEGER)`
  const old = await db`DELETE FROM files WHERE valid_until < ${Date.now() - month} RETURNING path`
  await Promise.allSettled(old.map(({ path }) => localFiles.remove(String(path))))
}

function opened(): Promise<void> {
  opening ??= open().catch((error: unknown) => {
    opening = null
    throw error
  })
  return opening
}

/** Files of the web, kept on the phone for a week. */
export class FileCache {
  static async getSingleFile(url: string): Promise<Blob> {
    return localFiles.read(await FileCache.getPath(url))
  }

  /**
   * Where the file of an address lies, with the ending of its address. An old copy is better than none when the
   * network fails; with neither it rejects.
   */
  static async getPath(url: string): Promise<string> {
    await opened()
    const [known] = await db`SELECT path, valid_until FROM files WHERE url = ${url}`
    const kept = known && (await localFiles.stat(String(known.path))) ? String(known.path) : null
    if (kept && Number(known.valid_until) > Date.now()) return kept

    const name = `${MD5Utils.generateMd5(url)}${fileEndingOf(url)}`
    const path = `${await localFiles.directory('temporary')}/file_cache/${name}`
    const { status, statusText } = await HttpRequest.getInstance().download(url, path)
    if (status === -1) {
      if (kept) return kept
      throw new Error(statusText)
    }
    await db`INSERT OR REPLACE INTO files VALUES (${url}, ${path}, ${Date.now() + week})`
    return path
  }

  /** For a file that turned out to be of no use: the next call fetches it anew. */
  static async remove(url: string): Promise<void> {
    await db`DELETE FROM files WHERE url = ${url}`
  }
}
