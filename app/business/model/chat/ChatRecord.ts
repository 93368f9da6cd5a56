import { ChatRequest } from '#business/api/chat/ChatRequest.ts'
import type { ChatTopic } from '#business/bean/chat/ChatTopic.ts'
import { boolean, integer, listOf, record, text } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'

const tag = 'ChatRecord'

/** What the fan has reached of one conversation, here before the server knows it. */
class OwnRecord extends record({
  npcId: text,
  topicId: text,
  /** The lines in their order. */
  ids: listOf(integer, 'refuse'),
  /** They reach the end, and the server has yet to take that. */
  isEnd: boolean,
}) {
  /** How many lines the server has. */
  saved = 0
  isSending = false

  get count(): number {
    return this.ids?.length ?? 0
  }
}

const OwnRecords = listOf(OwnRecord, 'refuse')

/** Several stars may tell the same story. */
const keyOf = ({ npcId, topicId }: ChatTopic | OwnRecord) => `${npcId}/${topicId}`

/** How far one fan is in every conversation. What the server doesn't know yet survives a restart. */
export class ChatRecord {
  readonly fan: number | null
  /** Settles when what waited since an earlier start is here. */
  readonly restored: Promise<void>
  readonly #key: string
  #own = new Map<string, OwnRecord>()
  #isOver = false

  constructor(fan: number | null) {
    this.fan = fan
    this.#key = `chat_records_${fan}`
    this.restored = this.#restore()
  }

  /** Another fan has come: nothing more is sent, and what waits stays until this one is back. */
  dispose(): void {
    this.#isOver = true
  }

  /** The longer of the fan's own and the server's; null when the server's can't be read. */
  of(topic: ChatTopic): readonly number[] | null {
    const known = (topic.records ?? []).map((id) => (/^\d+$/.test(id ?? '') ? Number(id) : null))
    const own = this.#own.get(keyOf(topic))?.ids
    if (own && own.length > known.length) return own
    return known.every((id) => id !== null) ? known : null
  }

  /** The fan has reached these lines. They go to the server when it knows fewer; `isEnd` counts for the daily tasks. */
  reach(topic: ChatTopic, ids: readonly number[], isEnd: boolean): void {
    const { npcId, topicId, records } = topic
    const saved = records?.length ?? 0
    let own = this.#own.get(keyOf(topic))
    if (!own) {
      if (ids.length <= saved) return
      own = Object.assign(new OwnRecord({ npcId, topicId, isEnd: false }), { saved })
      this.#own.set(keyOf(topic), own)
    }
    if (ids.length > own.count) {
      own.ids = [...ids]
      own.isEnd ||= isEnd
      this.#keep()
    }
    void this.#send(own)
  }

  /** After a new list of the server: sends what it still lacks. */
  catchUp(topics: readonly ChatTopic[]): void {
    for (const topic of topics) {
      const own = this.#own.get(keyOf(topic))
      if (!own || own.isSending) continue
      own.saved = topic.records?.length ?? 0
      if (own.count > own.saved) {
        void this.#send(own)
      } else {
        // A conversation that plays still holds its topic of an earlier list, which knows less.
        own.ids = [...(this.of(topic) ?? [])]
        // The server may have taken the end although its answer was lost on the way.
        this.#accepted(own)
      }
    }
  }

  /** One request at a time, so that none overtakes a later one. */
  async #send(own: OwnRecord): Promise<void> {
    if (own.isSending || this.#isOver) return
    own.isSending = true
    while (own.count > own.saved) {
      const { npcId, topicId, ids } = own
      const messageIds = ids?.join(',') ?? ''
      LogUtil.log({
        tag,
        msg: `saveRecord(), 保存对话记录,npc:${npcId}, 对话:${topicId},消息:${messageIds}}`,
      })
      const result = await ChatRequest.saveRecord(npcId ?? '', topicId ?? '', messageIds)
      if (this.#isOver) return
      if (!result.failed) {
        own.saved = ids?.length ?? 0
        if (own.saved === own.count) this.#accepted(own)
      } else {
        LogUtil.error({ tag, msg: `saveRecord(),error:${result.errMsg} ` })
        if (own.ids === ids) break
      }
    }
    own.isSending = false
  }

  #accepted(own: OwnRecord): void {
    const { isEnd } = own
    own.isEnd = false
    this.#keep()
    if (isEnd) EasyEvents.notify({ name: 'chatOnce' })
  }

  async #restore(): Promise<void> {
    try {
      const kept = OwnRecords.fromJson(JSON.parse(await Prefs.get(this.#key, 'string', '[]')))
      this.#own = new Map(kept.map((own) => [keyOf(own), own]))
    } catch (error) {
      LogUtil.error({ tag, msg: `restore(), error:${error}` })
    }
  }

  #keep(): void {
    const waiting = [...this.#own.values()].filter((own) => own.count > own.saved)
    void Prefs.setString(this.#key, JSON.stringify(waiting))
  }
}
