/*
 * Works through a task's URLs in order: a HEAD compares the server's length with a file already on
 * the phone, and a GET follows only where that doesn't settle it. An answer that is ok but not 200
 * marks its URL as failed and the loop goes on, while whatever `fetchFile` throws leaves through
 * `enqueue` and ends it. Callers read the outcome from the task they passed in, which is changed
 * in place.
 */
import { localFiles } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { fetchFile } from './HttpRequest.ts'

export const TaskStatus = { Downloading: 'Downloading', succeed: 'succeed', Failed: 'Failed' } as const
export type TaskStatus = (typeof TaskStatus)[keyof typeof TaskStatus]

/** Files to fetch, each URL into the path at the same place. */
export class Task {
  static fromSingle(url: string, path: string): Task {
    return new Task([url], [path])
  }

  /**
   * Lists of different lengths are accepted here and turned down by `enqueue`.
   */
  static fromMulti(urls: readonly string[], paths: readonly string[]): Task {
    return new Task(urls, paths)
  }

  /**
   * Makes a new task and leaves the given one as it was; null gives empty lists.
   */
  static fromError(task: Task | null): Task {
    const failed = new Task(task?.urls ?? [], task?.paths ?? [])
    failed.status = TaskStatus.Failed
    return failed
  }

  readonly urls: readonly string[]
  readonly paths: readonly string[]
  /**
   * A URL listed twice has a single entry here, and a failure in it outlasts a later success.
   */
  readonly statusByUrl = new Map<string, TaskStatus>()
  /** Null until the download starts. */
  status: TaskStatus | null = null

  private constructor(urls: readonly string[], paths: readonly string[]) {
    // Copies, so that a caller who changes the arrays later can't shift URLs against paths during
    // a download.
    this.urls = [...urls]
    this.paths = [...paths]
  }

  toString(): string {
    return `Task{urls: ${this.urls}, paths: ${this.paths}}`
  }
}

/**
 * In milliseconds. `fetchFile` uses its own defaults only when it gets no options at all, so both
 * calls below must pass these along.
 */
const timeouts = { headTimeout: 15_000, chunkTimeout: 30_000 }

/** Fetches lists of files one by one and skips those that are there already. */
export class HttpDownloader {
  static readonly instance = new HttpDownloader()

  /** Rejects when a server can't be reached or refuses, or the signal aborts; what comes after is not fetched. */
  async enqueue(task: Task | null, signal?: AbortSignal): Promise<Task> {
    if (!task || task.urls.length === 0 || task.urls.length !== task.paths.length) return Task.fromError(task)
    log(`--- start downloading task ${task} --`)
    task.status = TaskStatus.Downloading
    task.statusByUrl.clear()
    for (const [at, url] of task.urls.entries()) {
      signal?.throwIfAborted()
      const hasFailed = task.statusByUrl.get(url) === TaskStatus.Failed
      if (!hasFailed) task.statusByUrl.set(url, TaskStatus.Downloading)
      const path = task.paths[at]
      const isThere = (await isComplete(url, path, signal)) || (await save(url, path, signal))
      if (!hasFailed) task.statusByUrl.set(url, isThere ? TaskStatus.succeed : TaskStatus.Failed)
    }
    const hasFailure = [...task.statusByUrl.values()].includes(TaskStatus.Failed)
    task.status = hasFailure ? TaskStatus.Failed : TaskStatus.succeed
    log(`--- finish download task ${task} --`)
    return task
  }
}

/** A longer file than the server's counts as complete. */
async function isComplete(url: string, path: string, signal?: AbortSignal): Promise<boolean> {
  const file = await localFiles.stat(path)
  if (!file) return false
  const { status, headers } = await fetchFile(url, { method: 'HEAD', signal, ...timeouts })
  const size = headers.get('content-length')
  log(`--- local = ${file.size} , net = ${size}`)
  // Of 100 bytes, 99 are fetched anew and 100 are kept. Without a content-length nothing can be
  // compared, and the file is fetched again.
  return status === 200 && size !== null && file.size >= Number(size)
}

async function save(url: string, path: string, signal?: AbortSignal): Promise<boolean> {
  const { status, body } = await fetchFile(url, { method: 'GET', signal, ...timeouts })
  // A 202 or 204 passes `fetchFile` but brings no file, so what lies at the path is left alone. A
  // 200 without a body writes an empty file.
  if (status === 200) await localFiles.write(path, body ?? '')
  log(`--- finish download url = ${url} --`)
  return status === 200
}

const log = (msg: string) => LogUtil.info({ tag: 'Downloader', msg })
