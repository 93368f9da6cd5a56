/*
 * Lists the chat topics that have begun, stores which messages a fan has reached, and serves a
 * topic's lines as a file. The topics map, built once at setup, ties the routes together: records
 * are accepted, and files found, only for ids in it.
 */
import { addressOf, formOf, ok, plain, refuse } from '../answer.ts'
import { type ChatTopic, chats, firstRecord, longTalk } from '../catalog/chats.ts'
import { now } from '../catalog/time.ts'
import type { Area } from '../World.ts'

const newVisit = () => ({ at: now() })

export const chat: Area = (server, world) => {
  const topics = new Map(chats.flatMap(({ topics: own }) => own.map((topic) => [topic.id, topic])))
  // Only a bench world has this topic; the list puts it into the bags of the first chat.
  const long: ChatTopic | null = world.isBench ? { ...longTalk(), id: 'long', validity: 0 } : null
  if (long) topics.set(long.id, long)
  const newRecords = () => new Map([...topics.values()].map((topic) => [topic.id, firstRecord(topic)]))

  server.get('/api/v1/a/chat/list', (c) => {
    const fan = world.fan(c)
    const records = fan.state(newRecords)
    const visit = fan.state(newVisit)
    // With secondsLater 60 a topic begins a minute after the fan's stored visit, otherwise at its
    // fixed startAt.
    const begins = ({ startAt, secondsLater }: ChatTopic) =>
      secondsLater === undefined ? startAt : visit.at + secondsLater
    // validity counts hours: a topic that begins at 1000 with validity 2 gets validity_at 1000 +
    // 7200 = 8200. Validity 0 is sent as 0 in both fields.
    const bag = (npcId: string, topic: ChatTopic) => ({
      npc_id: npcId,
      topic_id: topic.id,
      topic_name: topic.name,
      desc: '',
      start_at: begins(topic),
      url: addressOf(c, world, `/files/chats/${topic.id}.json`),
      records: records.get(topic.id),
      unlock_type: 'free',
      unlock_money: 0,
      validity: topic.validity,
      validity_at: topic.validity === 0 ? 0 : begins(topic) + topic.validity * 3600,
    })
    const npcs = chats.map(({ key, name, callsFan, topics: own }, index) => ({
      npc_id: key,
      name,
      avatar: `media:${key}-avatar.webp`,
      to_named: '',
      for_named: callsFan,
      bags: [...own, ...(long && index === 0 ? [long] : [])]
        .filter((topic) => begins(topic) <= now())
        .map((topic) => bag(key, topic)),
    }))
    return ok(c, { npcs, time_stamp: now() })
  })

  server.post('/api/v1/a/chat/record', async (c) => {
    const { topic_id, message_id = '' } = await formOf(c)
    if (!topics.has(topic_id)) return refuse(c, 100002, '这段对话已经结束了')
    // Splitting an empty string gives one empty id, hence the separate case for an empty list.
    const reached = message_id === '' ? [] : message_id.split(',')
    world.fan(c).state(newRecords).set(topic_id, reached)
    return ok(c)
  })

  server.get('/files/chats/:file', (c) => {
    const topic = topics.get(c.req.param('file').replace(/\.json$/, ''))
    if (!topic) return c.body(null, 404)
    return plain(c, { TopicId: topic.id, TopicName: topic.name, MessageList: topic.lines })
  })
}
