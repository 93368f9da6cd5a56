import { HttpDownloader, Task, TaskStatus } from '#common/http/HttpDownloader.ts'
import { integer, jsonObject, listOf, localFiles, record, required, text } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { CachedList, isListUrl, segmentFolder } from './CachedList.ts'
import { cachedPath, indexName } from './cachedPath.ts'

/** The videos of players are kept apart from those of splash ads. */
export const CacheType = { temp: 1, permanent: 2 } as const
export type CacheType = (typeof CacheType)[keyof typeof CacheType]

class CacheInfo extends record({ url: required(text), type: integer }) {}

/** The addresses of each list, the oldest first. */
type Index = Record<CacheType, string[]>

/** What several may wait for. */
interface Download {
  readonly ended: Promise<boolean>
  readonly stop: AbortController
  waiting: number
}

const mostVideos = 30
const texts = listOf(text, 'refuse')

/** Keeps the videos that were played, so that they play from the phone the next time. */
export class VideoCacheManager {
  static readonly instance = new VideoCacheManager()

  #index: Promise<Index> | null = null
  #swept: Promise<void> | null = null
  #lastWrite: Promise<void> = Promise.resolve()
  readonly #downloads = new Map<string, Download>()

  /** The path of a complete copy, else the address itself. */
  async getCacheFile(url: string, { cacheType = CacheType.temp as CacheType } = {}): Promise<string> {
    try {
      const path = await localPath(url)
      const { [cacheType]: list } = await this.#load()
      if (path === null || !list.includes(url)) return url
      return (await isWhole(url, path)) ? path : url
    } catch (error) {
      log(`--- no files: ${error}`)
      return url
    }
  }

  /**
   * Fetches a video, if need be, and answers whether that went well. Rejects when the server can't be reached, and when
   * the signal aborts: what isn't whole by then goes, unless somebody else waits for it.
   */
  async cache(
    url: string | null,
    { cacheType = CacheType.temp, signal }: { cacheType?: CacheType; signal?: AbortSignal } = {},
  ): Promise<boolean> {
    if (!url) {
      LogUtil.info({ tag: 'VideoInfoManager', msg: '--- cache url is empty ---' })
      return false
    }
    const path = await localPath(url)
    if (path === null) return false
    const index = await this.#load()
    this.#swept ??= sweep(index).catch((error) => log(`--- not swept: ${error}`))
    await this.#swept
    const list = index[cacheType]
    log(`--- already cached urls = [${list.join(', ')}]`)
    for (const each of Object.values(index)) {
      for (const other of each.filter((entry) => isOtherHosts(entry, url))) {
        await this.#forget(index, other, each)
      }
    }

    try {
      const isCached = await this.#share(url, signal, (stop) => this.#download(index, url, list, path, stop))
      if (!list.includes(url)) await this.#enter(index, url, list)
      return isCached
    } finally {
      // Only now, so that films that are left at once take no other's place.
      while (list.length > mostVideos) {
        log(`--- except max cache count --- ${list.length}`)
        await this.#forget(index, list[0]!, list)
      }
    }
  }

  /** Calls that overlap share one download, which breaks off when nobody waits for it any more. */
  async #share(
    url: string,
    signal: AbortSignal | undefined,
    begin: (stop: AbortSignal) => Promise<boolean>,
  ): Promise<boolean> {
    let download = this.#downloads.get(url)
    while (download?.stop.signal.aborted) {
      // It still clears up behind itself.
      await download.ended.catch(() => {})
      download = this.#downloads.get(url)
    }
    signal?.throwIfAborted()
    if (!download) {
      const stop = new AbortController()
      const ended = begin(stop.signal).finally(() => this.#downloads.delete(url))
      download = { ended, stop, waiting: 0 }
      this.#downloads.set(url, download)
    }
    const shared = download
    shared.waiting++
    signal?.addEventListener('abort', () => --shared.waiting === 0 && shared.stop.abort())
    return shared.ended
  }

  /** Its entry comes first, so that also what the app's end leaves of it has its turn. */
  async #download(
    index: Index,
    url: string,
    list: string[],
    path: string,
    stop: AbortSignal,
  ): Promise<boolean> {
    try {
      await this.#enter(index, url, list)
      return isListUrl(url) ? await new CachedList(url, path).cache(stop) : await fetchFile(url, path, stop)
    } catch (error) {
      // What has brought nothing must not take an older video's place; the pieces of a list stay for the next time.
      const isEmpty =
        !(await localFiles.stat(path)) && (await localFiles.list(segmentFolder(path))).length === 0
      if (isEmpty || (stop.aborted && !(await isWhole(url, path)))) await this.#forget(index, url, list)
      throw error
    }
  }

  /** Writes an old entry anew, too: the phone may have had no room for the index, or lost it. */
  #enter(index: Index, url: string, list: string[]): Promise<void> {
    if (!list.includes(url)) list.push(url)
    return this.#write(index)
  }

  /** Takes an address from its list, and its copy away unless another address plays from the same file. */
  async #forget(index: Index, url: string, list: string[]): Promise<void> {
    if (list.includes(url)) list.splice(list.indexOf(url), 1)
    const isShared = [...index[1], ...index[2]].some((other) => cachedPath(other) === cachedPath(url))
    const path = await localPath(url)
    // A full phone writes no index before it has room again.
    if (!isShared && path !== null) {
      if (isListUrl(url)) await new CachedList(url, path).remove()
      else if (await isFile(path)) await localFiles.remove(path)
      log(`--- delete finished - ${path}`)
    }
    await this.#write(index)
  }

  #load(): Promise<Index> {
    this.#index ??= readIndex()
    return this.#index
  }

  /** One after the other, so that the last state is what stays. */
  #write(index: Index): Promise<void> {
    const entries = (type: CacheType) =>
      index[type].map((url) => JSON.stringify(new CacheInfo({ url, type })))
    const content = JSON.stringify({ temp: entries(1), permanent: entries(2) })
    log(`-- really write = ${content}`)
    const write = this.#lastWrite.then(async () =>
      localFiles.write(`${await folder()}/${indexName}`, content),
    )
    this.#lastWrite = write.catch(() => {})
    return write
  }
}

const isFile = async (path: string) => (await localFiles.stat(path))?.isDirectory === false
const folder = async () => `${await localFiles.directory('temporary')}/video`

async function localPath(url: string): Promise<string | null> {
  const path = cachedPath(url)
  return path === null ? null : `${await folder()}/${path}`
}

async function isWhole(url: string, path: string): Promise<boolean> {
  return isListUrl(url) ? new CachedList(url, path).isPlayable() : isFile(path)
}

async function fetchFile(url: string, path: string, signal: AbortSignal): Promise<boolean> {
  const { status } = await HttpDownloader.instance.enqueue(Task.fromSingle(url, path), signal)
  return status === TaskStatus.succeed
}

/** The host has no part in the path, so the file of one must not play for another. */
function isOtherHosts(url: string, other: string): boolean {
  return cachedPath(url) === cachedPath(other) && new URL(url).host !== new URL(other).host
}

/** Removes what no address plays from: the app may end in the middle of anything, and an index may get lost. */
async function sweep(index: Index): Promise<void> {
  const paths = [...index[1], ...index[2]].map(cachedPath).filter((path) => path !== null)
  const kept = [indexName, ...paths, ...paths.map(segmentFolder)]
  const root = await folder()
  const sweepFolder = async (inner: string) => {
    for (const name of await localFiles.list(`${root}/${inner}`)) {
      const path = inner + name
      if (kept.includes(path)) continue
      if (kept.some((other) => other.startsWith(`${path}/`))) await sweepFolder(`${path}/`)
      else await localFiles.remove(`${root}/${path}`)
    }
  }
  await sweepFolder('')
}

/** An index that can't be read is an empty one. */
async function readIndex(): Promise<Index> {
  try {
    const path = `${await folder()}/${indexName}`
    if (!(await localFiles.stat(path))) return { 1: [], 2: [] }
    const index = jsonObject.fromJson(JSON.parse(await (await localFiles.read(path)).text()))
    const entries = (list: unknown) =>
      texts
        .fromJson(list ?? [])
        .map((entry) => CacheInfo.fromJson(JSON.parse(entry)).url!)
        .slice(-mostVideos)
    return { 1: entries(index.temp), 2: entries(index.permanent) }
  } catch (error) {
    log(`--- no index: ${error}`)
    return { 1: [], 2: [] }
  }
}

const log = (msg: string) => LogUtil.info({ tag: 'VideoCacheManager', msg })
