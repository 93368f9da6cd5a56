import { HttpDownloader, Task, TaskStatus } from '#common/http/HttpDownloader.ts'
import { localFiles } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { fileName } from './cachedPath.ts'

/** A signed address has a query behind its path. */
export const isListUrl = (url: string) => /\.m3u8$/i.test(new URL(url).pathname)

/** Where the segments of a list lie. */
export const segmentFolder = (listPath: string) => listPath.replace(/\.m3u8$/i, '')

const isSegment = (line: string) => line.includes('.ts') && !line.startsWith('#')
const isFullAddress = (line: string) => /^https?:/i.test(line)

/** The local copy of an HLS list. Its segments lie in a folder beside it, and its lines name them there. */
export class CachedList {
  readonly #url: string
  readonly #path: string
  readonly #folder: string

  constructor(url: string, path: string) {
    this.#url = url
    this.#path = path
    this.#folder = segmentFolder(path)
  }

  /** Whether a player finds all that the list names; what the server names by a relative address it does not. */
  async isPlayable(): Promise<boolean> {
    const lines = await this.#read()
    const isHere = await this.#segmentsHere()
    return (
      lines.length > 0 &&
      lines.every((line) => {
        if (line === '' || isHere(line)) return true
        if (line.startsWith('#')) return !/URI="(?!https?:)/i.test(line)
        return isFullAddress(line) && !isSegment(line)
      })
    )
  }

  /** Rejects when a server can't be reached; the segments fetched until then stay for the next time. */
  async cache(signal?: AbortSignal): Promise<boolean> {
    log(`--- cache url = ${this.#url}`)
    // Lines that name lost files can't be fetched any more, the server's own can.
    if (!(await this.isPlayable())) await localFiles.remove(this.#path)
    const list = await HttpDownloader.instance.enqueue(Task.fromSingle(this.#url, this.#path), signal)
    if (list.status === TaskStatus.Failed) return false

    const lines = await this.#read()
    const isHere = await this.#segmentsHere()
    if (lines.filter(isSegment).every(isHere)) {
      log(`--- already cached = ${this.#url}`)
      return true
    }
    const files = this.#filesOf(lines)
    const addresses = [...files.keys()].map((line) => new URL(line, this.#url).href)
    const task = Task.fromMulti(addresses, [...files.values()])
    const segments = await HttpDownloader.instance.enqueue(task, signal)
    // One that is shorter than the server's counts as broken off: each visit would fetch it anew, and might lose it.
    const { size = 0 } = (await localFiles.stat(this.#path)) ?? {}
    const own = lines.map((line) => `${files.get(line) ?? line}\n`).join('')
    await localFiles.write(this.#path, own.padEnd(size, '\n'))
    log(`--- update m3u8 config = ${this.#path}`)
    return segments.status === TaskStatus.succeed
  }

  async remove(): Promise<void> {
    log(`--- delete cache file -- ${this.#path}`)
    await localFiles.remove(this.#path)
    await localFiles.remove(this.#folder)
  }

  async #read(): Promise<string[]> {
    if (!(await localFiles.stat(this.#path))) return []
    return (await (await localFiles.read(this.#path)).text()).split(/\r\n?|\n/)
  }

  async #segmentsHere(): Promise<(line: string) => boolean> {
    const files = new Set((await localFiles.list(this.#folder)).map((name) => `${this.#folder}/${name}`))
    return (line) => files.has(line)
  }

  /** The local file of each segment line. Segments of several folders may have the same name. */
  #filesOf(lines: readonly string[]): Map<string, string> {
    const files = new Map<string, string>()
    const taken = new Set<string>()
    for (const [at, line] of lines.entries()) {
      if (!isSegment(line) || files.has(line)) continue
      let name = fileName(new URL(line, this.#url).pathname.split('/').at(-1) || 'segment')
      while (taken.has(name)) name = `${at + 1}-${name}`
      taken.add(name)
      files.set(line, `${this.#folder}/${name}`)
    }
    return files
  }
}

const log = (msg: string) => LogUtil.info({ tag: 'VideoCacheManager', msg })
