import { HttpDownloader, Task, TaskStatus } from '#common/http/HttpDownloader.ts'
import { integer, jsonObject, listOf, localFiles, record, required, text } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { CachedList, isListUrl } from './CachedList.ts'
import { cachedPath, indexName } from './cachedPath.ts'

/** The videos of players are kept apart from those of splash ads. */
export const CacheType = { temp: 1, permanent: 2 } as const
export type CacheType = (typeof CacheType)[keyof typeof CacheType]

class CacheInfo extends record({ url: required(text), type: integer }) {}

/** The addresses of each list, the oldest first. */
type Index = Record<CacheType, string[]>

const mostVideos = 30
const texts = listOf(text, 'refuse')

/** Keeps the videos that were played, so that they play from the phone the next time. */
export class VideoCacheManager {
  static readonly instance = new VideoCacheManager()

  #index: Promise<Index> | null = null
  #lastWrite: Promise<void> = Promise.resolve()
  readonly #downloads = new Map<string, Promise<boolean>>()

  /** The path of a complete copy, else the address itself. */
  async getCacheFile(url: string, { cacheType = CacheType.temp as CacheType } = {}): Promise<string> {
    try {
      const path = await localPath(url)
      const { [cacheType]: list } = await this.#load()
      if (path === null || !list.includes(url)) return url
      const isThere = isListUrl(url) ? await new CachedList(url, path).isPlayable() : await isFile(path)
      return isThere ? path : url
    } catch (error) {
      log(`--- no files: ${error}`)
      return url
    }
  }

  /** Fetches a video, if need be, and answers whether that went well. Rejects when the server can't be reached. */
  async cache(url: string | null, { cacheType = CacheType.temp as CacheType } = {}): Promise<boolean> {
    if (!url) {
      LogUtil.info({ tag: 'VideoInfoManager', msg: '--- cache url is empty ---' })
      return false
    }
    const path = await localPath(url)
    if (path === null) return false
    const index = await this.#load()
    const list = index[cacheType]
    log(`--- already cached urls = [${list.join(', ')}]`)
    while (list.length >= mostVideos && !list.includes(url)) {
      log(`--- except max cache count --- ${list.length}`)
      await this.#forget(index, list[0]!, list)
    }
    for (const each of Object.values(index)) {
      for (const other of each.filter((entry) => isOtherHosts(entry, url))) {
        await this.#forget(index, other, each)
      }
    }

    const isCached = await this.#download(url, path)
    if (!list.includes(url)) {
      list.push(url)
      await this.#write(index)
    }
    return isCached
  }

  /** Calls that overlap share one download. */
  #download(url: string, path: string): Promise<boolean> {
    const running = this.#downloads.get(url)
    if (running) return running
    const download = isListUrl(url) ? new CachedList(url, path).cache() : fetchFile(url, path)
    this.#downloads.set(url, download)
    const end = () => void this.#downloads.delete(url)
    download.then(end, end)
    return download
  }

  /** Takes an address from its list, and its copy away unless another address plays from the same file. */
  async #forget(index: Index, url: string, list: string[]): Promise<void> {
    list.splice(list.indexOf(url), 1)
    await this.#write(index)
    const isShared = [...index[1], ...index[2]].some((other) => cachedPath(other) === cachedPath(url))
    const path = await localPath(url)
    if (isShared || path === null) return
    if (isListUrl(url)) await new CachedList(url, path).remove()
    else if (await isFile(path)) await localFiles.remove(path)
    log(`--- delete finished - ${path}`)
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

async function fetchFile(url: string, path: string): Promise<boolean> {
  const { status } = await HttpDownloader.instance.enqueue(Task.fromSingle(url, path))
  return status === TaskStatus.succeed
}

/** The host has no part in the path, so the file of one must not play for another. */
function isOtherHosts(url: string, other: string): boolean {
  return cachedPath(url) === cachedPath(other) && new URL(url).host !== new URL(other).host
}

/** An index that can't be read is an empty one. */
async function readIndex(): Promise<Index> {
  try {
    const path = `${await folder()}/${indexName}`
    if (!(await localFiles.stat(path))) return { 1: [], 2: [] }
    const index = jsonObject.fromJson(JSON.parse(await (await localFiles.read(path)).text()))
    const entries = (list: unknown) =>
      texts.fromJson(list ?? []).map((entry) => CacheInfo.fromJson(JSON.parse(entry)).url!)
    return { 1: entries(index.temp), 2: entries(index.permanent) }
  } catch (error) {
    log(`--- no index: ${error}`)
    return { 1: [], 2: [] }
  }
}

const log = (msg: string) => LogUtil.info({ tag: 'VideoCacheManager', msg })
