import { openFileIndex } from './openFileIndex.ts'
import { world } from './testing.ts'

interface Line {
  /** Where it leads: counted from 1. */
  next?: number[]
  fan?: boolean
  picture?: string
  text?: string
  /** Seconds for which the star types. */
  wait?: number
}

interface Talk {
  startAt?: number
  validity?: number
  records?: string[]
  /** They say "1.1", "1.2" and so on unless told; the sandbox's own script unless given. */
  lines?: Line[]
}

let count = 0

/** Lets the server know only these stars, each named by its key, and their conversations. */
export async function serveChats(
  stars: Record<string, Talk[]>,
  { timeStamp = 1_800_000_000 } = {},
): Promise<void> {
  await openFileIndex()
  // The phone keeps the scripts of earlier calls by their address.
  count++
  const npcs = Object.entries(stars).map(([npc_id, talks]) => ({
    npc_id,
    name: npc_id,
    bags: talks.map(({ startAt = 1000, validity = 0, records = [] }, index) => ({
      npc_id,
      topic_id: `${npc_id}-${index + 1}`,
      start_at: startAt + index,
      validity,
      records,
      url: `${world.address}/files/chats/${npc_id}-${index + 1}.json?${count}`,
    })),
  }))
  await world.fault('/api/v1/a/chat/list', { data: { npcs, time_stamp: timeStamp } })
  for (const [star, talks] of Object.entries(stars)) {
    for (const [index, { lines }] of talks.entries()) {
      const body = JSON.stringify({ MessageList: lines?.map((line, at) => message(line, index + 1, at + 1)) })
      if (lines) await world.fault(`/files/chats/${star}-${index + 1}.json`, { body })
    }
  }
}

const message = (
  { next = [], fan = false, picture = '', text, wait = 0 }: Line,
  talk: number,
  id: number,
) => ({
  MessageId: id,
  NextMessageIds: next,
  IsProtagonist: fan,
  MessageType: picture ? 1 : 0,
  Message: text ?? `${talk}.${id}`,
  MessageImagePath: picture,
  PreviousMessage: wait ? '对方正在输入…' : '',
  MessageInterval: wait,
})
