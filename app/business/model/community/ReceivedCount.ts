import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'

type Request = (page: number, options: { noLogin: boolean }) => Promise<HttpResult<MsgCommentBean[]>>

/** How many of the likes, or of the comments, that the fan received are newer than the last one seen. */
export class ReceivedCount {
  /** When the newest one came, as far as is known. */
  newest: number | null = null
  readonly #request: Request
  /** Those that the last finished count has found. */
  #found: ReadonlySet<string> = new Set()
  #round = 0

  constructor(request: Request) {
    this.#request = request
  }

  get unread(): number {
    return this.#found.size
  }

  /** Nothing is new any more; a count that is under way comes too late. */
  clear(): void {
    this.#round++
    this.#found = new Set()
  }

  /** Answers whether the server told. Who is logged out meanwhile has received nothing, and is not asked to log in for that. */
  async count(lastSeen: number): Promise<boolean> {
    const round = ++this.#round
    const found = new Set(this.#found)
    let newest: number | null = null
    for (let page = 1; round === this.#round; page++) {
      const result = await this.#request(page, { noLogin: true })
      if (result.failed && !result.isLoginClosed) return false
      const items = result.data ?? []
      newest ??= items[0]?.createAt ?? null
      const { size } = found
      for (const { key, createAt } of items) if ((createAt ?? 0) > lastSeen) found.add(key)
      // Not with the first that is known: what comes in meanwhile moves some on to the next page.
      if (found.size === size) break
    }
    if (round !== this.#round) return true
    this.#found = found
    this.newest = newest
    return true
  }
}
