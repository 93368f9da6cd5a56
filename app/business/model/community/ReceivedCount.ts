import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'

type Request = (page: number, options: { noLogin: boolean }) => Promise<HttpResult<MsgCommentBean[]>>

/** How many of the likes, or of the comments, that the fan received are newer than the last one seen. */
export class ReceivedCount {
  unread = 0
  /** When the newest one came, as far as is known. */
  newest: number | null = null
  readonly #request: Request
  #round = 0

  constructor(request: Request) {
    this.#request = request
  }

  /** Nothing is new any more; a count that is under way comes too late. */
  clear(): void {
    this.#round++
    this.unread = 0
  }

  /** Answers whether the server told. Who is logged out meanwhile has received nothing, and is not asked to log in for that. */
  async count(lastSeen: number): Promise<boolean> {
    const round = ++this.#round
    const seen = new Set<string>()
    let newest: number | null = null
    for (let page = 1; ; page++) {
      const result = await this.#request(page, { noLogin: true })
      if (result.failed && !result.isLoginClosed) return false
      const items = result.data ?? []
      newest ??= items[0]?.createAt ?? null
      const firstSeen = items.findIndex((item) => (item.createAt ?? 0) <= lastSeen || seen.has(item.key))
      for (const { key } of firstSeen < 0 ? items : items.slice(0, firstSeen)) seen.add(key)
      if (items.length === 0 || firstSeen >= 0) break
    }
    if (round !== this.#round) return true
    this.unread = seen.size
    this.newest = newest
    return true
  }
}
