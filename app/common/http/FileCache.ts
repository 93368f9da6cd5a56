import { type Database, database, fileEndingOf, localFiles } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { MD5Utils } from '#system/utils/MD5Utils.ts'
import { fetchFile } from './HttpRequest.ts'

const week = 7 * 86_400_000
const month = 30 * 86_400_000
const db = database('file_cache')
let opening: Promise<void> | null = null

const log = (msg: string) => LogUtil.error({ tag: 'FileCache', msg })

/** What ran out serves on without a network, but not for ever. */
async function open(): Promise<void> {
  await db`CREATE TABLE IF NOT EXISTS files (url TEXT PRIMARY KEY, path TEXT, valid_until INTEGER)`
  const removing = db`DELETE FROM files WHERE valid_until < ${Date.now() - month} RETURNING path`
  // A full phone can't even forget.
  const old = await removing.catch(() => [])
  await Promise.allSettled(old.map(({ path }) => localFiles.remove(String(path))))
}

const ask: Database = async (...statement) => {
  opening ??= open()
  const opened = opening
  try {
    await opened
    return await db(...statement)
  } catch (error) {
    if (opening === opened) opening = null
    throw error
  }
}

/** The phone may take the index away, and it is made anew. One that can't be read or written is an empty one. */
const index: Database = (...statement) =>
  ask(...statement)
    .catch(() => ask(...statement))
    .catch((error) => {
      log(`no index: ${error}`)
      return []
    })

async function pathOf(url: string): Promise<string> {
  const name = `${MD5Utils.generateMd5(url)}${fileEndingOf(url)}`
  return `${await localFiles.directory('temporary')}/file_cache/${name}`
}

/** Answers from the copy, or from what is fetched where it has run out. An old copy is better than none. */
async function take<T>(
  url: string,
  fromCopy: (path: string) => Promise<T>,
  fromWeb: (file: Blob) => Promise<T>,
): Promise<T> {
  const [known] = await index`SELECT path, valid_until FROM files WHERE url = ${url}`
  const findCopy = async () => {
    // A phone that was full when the app started opens no index, but has its copies all the same.
    const path = String(known?.path ?? (await pathOf(url)))
    return (await localFiles.stat(path)) && path
  }
  const copy = await findCopy().catch(() => null)
  if (copy && Number(known?.valid_until) > Date.now()) return fromCopy(copy)
  try {
    return await fromWeb(await (await fetchFile(url)).blob())
  } catch (error) {
    if (copy) return fromCopy(copy)
    throw error
  }
}

async function keep(url: string, file: Blob): Promise<string> {
  // Whatever it is called, a browser that is told no type takes it for a page.
  if (/^\s*</.test(await file.slice(0, 1024).text())) throw new Error(`a page in place of a file: ${url}`)
  const path = await pathOf(url)
  await localFiles.write(path, file)
  await index`INSERT OR REPLACE INTO files VALUES (${url}, ${path}, ${Date.now() + week})`
  return path
}

/** Files of the web, kept on the phone for a week. */
export class FileCache {
  /** Also on a phone that has no room for it. */
  static getSingleFile(url: string): Promise<Blob> {
    return take(url, localFiles.read, async (file) => {
      await keep(url, file).catch((error) => log(`not kept: ${error}`))
      return file
    })
  }

  /** Where the file of an address lies, with the ending of its address. */
  static getPath(url: string): Promise<string> {
    return take(
      url,
      async (path) => path,
      (file) => keep(url, file),
    )
  }

  /** For a file that turned out to be of no use: the next call fetches it anew. */
  static async remove(url: string): Promise<void> {
    await localFiles.remove(await pathOf(url)).catch((error) => log(`not removed: ${error}`))
    await index`DELETE FROM files WHERE url = ${url}`
  }
}
