import { beforeEach, expect, test, vi } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { ChatRequest } from './ChatRequest.ts'

beforeEach(() => logIn())

test('every star has conversations, and every script can be played to its end', async () => {
  const { data } = await ChatRequest.chatList()
  expect(data?.npcs).toHaveLength(6)
  const topics = data?.npcs?.flatMap((star) => star?.bags ?? []) ?? []
  expect(topics.length).toBeGreaterThanOrEqual(6 * 4)
  const scripts = await Promise.all(topics.map((topic) => ChatRequest.getTopicPackage(topic?.url ?? null)))
  for (const script of scripts) {
    const lines = script?.messageList?.map((line) => line!) ?? []
    const next = lines.map(({ nextMessageIds }) => nextMessageIds?.map((id) => lines[Number(id) - 1]) ?? [])
    const reached = new Set(next.flat())
    expect(lines.slice(1).filter((line) => !reached.has(line))).toEqual([])
    // A fan's line is an answer to choose, and the star always has the last word.
    expect(lines.filter((line, i) => line.isProtagonist && next[i][0]?.isProtagonist !== false)).toEqual([])
    expect(next.some((answers) => answers.length > 1 && answers.every((line) => line.isProtagonist))).toBe(
      true,
    )
  }
})

test('a fan goes on where they stopped', async () => {
  const topics = async () => (await ChatRequest.chatList()).data?.npcs?.[0]?.bags ?? []
  const unread = (await topics()).find((topic) => topic?.records?.length === 0)
  await ChatRequest.saveRecord('lanlan', unread?.topicId ?? '', '1,2,3')
  const found = (await topics()).find((topic) => topic?.topicId === unread?.topicId)
  expect(found?.records).toEqual(['1', '2', '3'])
})

test.for(['[]', '{"code":500,"msg":"busy"}'])(
  'a script is fetched once, but %s is none and not kept',
  async (body) => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {})
    const path = '/files/chats/lanlan-5.json'
    const url = `${world.address}${path}?${body.length}`
    await world.reset()
    await world.fault(path, { body, times: 1 })
    expect(await ChatRequest.getTopicPackage(url)).toBeNull()
    expect((await ChatRequest.getTopicPackage(url))?.topicName).toBe('失眠俱乐部')
    expect((await ChatRequest.getTopicPackage(url))?.topicName).toBe('失眠俱乐部')
    expect(await world.requests(path)).toHaveLength(2)

    expect(await ChatRequest.getTopicPackage('')).toBeNull()
    expect(log).toHaveBeenLastCalledWith(expect.stringContaining('getTopic(), error:url is empty'))
    log.mockRestore()
  },
)
