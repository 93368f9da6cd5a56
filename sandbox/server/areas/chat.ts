import { addressOf, formOf, ok, plain, refuse } from '../answer.ts'
import { type ChatTopic, chats, firstRecord } from '../catalog/chats.ts'
import { now } from '../catalog/time.ts'
import type { Area } from './areas.ts'

const topics = new Map(chats.flatMap((chat) => chat.topics.map((topic) => [topic.id, topic])))
const newRecords = () => new Map([...topics.values()].map((topic) => [topic.id, firstRecord(topic)]))

export const chat: Area = (server, world) => {
  server.get('/api/v1/a/chat/list', (c) => {
    const records = world.fan(c).state(newRecords)
    const bag = (npcId: string, { id, name, startAt, validity }: ChatTopic) => ({
      npc_id: npcId,
      topic_id: id,
      topic_name: name,
      desc: '',
      start_at: startAt,
      url: addressOf(c, world, `/files/chats/${id}.json`),
      records: records.get(id),
      unlock_type: 'free',
      unlock_money: 0,
      validity,
      validity_at: validity === 0 ? 0 : startAt + validity * 3600,
    })
    const npcs = chats.map(({ key, name, callsFan, topics: own }) => ({
      npc_id: key,
      name,
      avatar: `media:${key}-avatar.webp`,
      to_named: '',
      for_named: callsFan,
      bags: own.map((topic) => bag(key, topic)),
    }))
    return ok(c, { npcs, time_stamp: now() })
  })

  server.post('/api/v1/a/chat/record', async (c) => {
    const { topic_id, message_id } = await formOf(c)
    if (!topics.has(topic_id)) return refuse(c, 100002, '这段对话已经结束了')
    // Nothing was reached, so there is nothing to remember.
    if (message_id) world.fan(c).state(newRecords).set(topic_id, message_id.split(','))
    return ok(c)
  })

  server.get('/files/chats/:file', (c) => {
    const topic = topics.get(c.req.param('file').replace(/\.json$/, ''))
    if (!topic) return c.body(null, 404)
    return plain(c, { TopicId: topic.id, TopicName: topic.name, MessageList: topic.lines })
  })
}
