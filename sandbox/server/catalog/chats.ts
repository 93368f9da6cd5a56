import type { StarKey } from '../../media/stars.ts'
import { type Conversation, conversation } from './chats/conversation.ts'
import { lanlan } from './chats/lanlan.ts'
import { maiyu } from './chats/maiyu.ts'
import { motang } from './chats/motang.ts'
import { shuoye } from './chats/shuoye.ts'
import { yanzhou } from './chats/yanzhou.ts'
import { youqing } from './chats/youqing.ts'
import { starOf } from './stars.ts'
import { hoursAgo } from './time.ts'

/** Who writes, and what they call the fan. */
const plan: { key: StarKey; callsFan: string; conversations: Conversation[] }[] = [
  { key: 'lanlan', callsFan: '小水手', conversations: lanlan },
  { key: 'youqing', callsFan: '搭子', conversations: youqing },
  { key: 'motang', callsFan: '', conversations: motang },
  { key: 'yanzhou', callsFan: '同桌', conversations: yanzhou },
  { key: 'shuoye', callsFan: '搭档', conversations: shuoye },
  { key: 'maiyu', callsFan: '大副', conversations: maiyu },
]

/** Hours for which some conversations can be answered; the others wait for ever. */
const validity: Record<string, number> = { 'shuoye-3': 24 }

export const chats = plan.map(({ key, callsFan, conversations }) => {
  const { name } = starOf(key)
  return {
    key,
    name,
    callsFan,
    topics: conversations.map((conversation, index) => {
      const id = `${key}-${index + 1}`
      return { ...conversation, id, validity: validity[id] ?? 0 }
    }),
  }
})

/** Three hundred lines, to see whether a long talk opens at once. */
export function longTalk(): Conversation {
  const spoken = plan.flatMap(({ conversations }) => conversations.flatMap(({ lines }) => lines))
  const texts = spoken.flatMap(({ IsProtagonist, Message }) => (IsProtagonist || !Message ? [] : [Message]))
  const text = Array.from({ length: 300 }, (_, index) => texts[index % texts.length]).join('\n')
  return conversation('说了一整夜', 1, '02:00', text)
}

export type ChatTopic = (typeof chats)[number]['topics'][number]

/** What a fan has read when they first come here: yesterday's news is still unread, and one talk broke off too early. */
export function firstRecord({ lines, startAt, validity }: ChatTopic): string[] {
  if (startAt > hoursAgo(24)) return []
  const read: string[] = []
  for (let line = lines[0]; line; line = lines[line.NextMessageIds[0] - 1]) {
    read.push(String(line.MessageId))
    if (validity !== 0 && line.NextMessageIds.length > 1) break
  }
  return read
}
