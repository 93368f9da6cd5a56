import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChatTopic } from '#business/bean/chat/ChatTopic.ts'
import { LoginType } from '#login'
import { serveChats } from '#sandbox/serveChats.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { ChatListModel } from './ChatListModel.ts'
import { ChatRecord } from './ChatRecord.ts'

const recordPath = '/api/v1/a/chat/record'
const chatOnce = vi.fn()
EasyEvents.register('chatOnce', { voidListener: chatOnce })
let model: ChatListModel

/** One conversation: a question, two answers, and two lines of the star's after either. */
const lines = [
  { next: [2] },
  { next: [3, 4] },
  { next: [5], fan: true },
  { next: [5], fan: true },
  { next: [6] },
  {},
]
const serve = (records: string[], startAt = 100) =>
  serveChats({ lanlan: [{ lines, records, startAt }] }, { timeStamp: startAt + 1 })

/** A slow machine takes longer than the answer that the home tab waits for. */
async function load(): Promise<void> {
  await model.load()
  expect(await model.waitLoadCompleted()).toBeNull()
}

const sent = async () =>
  (await world.requests(recordPath)).map(({ body }) => new URLSearchParams(body).get('message_id'))
const topic = () => model.findStar('lanlan')!.bags![0]

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  chatOnce.mockClear()
  localStorage.clear()
  model = new ChatListModel()
})

afterEach(() => model.dispose())

test('opening reads what the star says by itself, and tells the server once', async () => {
  await serve([])
  await load()
  expect([model.msgCount, model.lastMsg(model.contacts[0])]).toEqual([1, '1.2'])
  model.setReadMsg('lanlan')
  expect(model.msgCount).toBe(0)
  await vi.waitFor(async () => expect(await sent()).toEqual(['1,2']))
  model.setReadMsg('lanlan')
  await load()
  expect(model.msgCount).toBe(0)
})

test('a list that comes late takes nothing back, and no save overtakes another', async () => {
  await serve(['1', '2'])
  await load()
  model.setReadMsg('lanlan')
  const letGo = await world.hold(recordPath, { times: 1 })
  const playback = model.playbackOf('lanlan')
  void playback.reply(topic(), (await model.getTopicPackage(topic()))!)
  void playback.answer(4)
  await load()
  await letGo()
  expect(model.getFinalRecord(topic()).slice(0, 3)).toEqual([1, 2, 4])
  await vi.waitFor(() => expect(chatOnce).toHaveBeenCalledOnce())
  expect((await sent()).at(-1)).toBe('1,2,4,5,6')
  expect(await sent()).toEqual([...(await sent())].sort((a, b) => a!.length - b!.length))
})

test.for([
  { by: 'this phone', records: ['1', '2', '3', '5'] },
  { by: 'another phone, further on', records: ['1', '2', '3', '5', '6'] },
])('a list that comes while the star types asks nothing again: read by $by', async ({ records }) => {
  const typed = lines.map((line, index) => (index === 4 ? { ...line, wait: 60 } : line))
  const serveTyped = (known: string[]) => serveChats({ lanlan: [{ lines: typed, records: known }] })
  await serveTyped(['1', '2'])
  await load()
  const playback = model.playbackOf('lanlan')
  void playback.reply(topic(), (await model.getTopicPackage(topic()))!)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  void playback.answer(3)
  await vi.advanceTimersByTimeAsync(100)
  await expect.poll(sent).toContain('1,2,3,5')

  await serveTyped(records)
  await load()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(playback.step?.stage).toBe('resting')
  expect(model.getFinalRecord(topic())).toEqual([1, 2, 3, 5, 6])
  expect((await sent()).at(-1)).toMatch(/^1,2,3,5/)
})

test('an answer that never reached the server survives a restart, and then finishes the talk', async () => {
  await serve(['1', '2'])
  await load()
  await world.fault(recordPath, { status: 500 })
  const playback = model.playbackOf('lanlan')
  void playback.reply(topic(), (await model.getTopicPackage(topic()))!)
  void playback.answer(3)
  playback.dispose()
  await vi.waitFor(async () => expect(await sent()).toEqual(['1,2,3']))

  model = new ChatListModel()
  await world.reset()
  await load()
  await vi.waitFor(async () => expect(await sent()).toEqual(['1,2,3']))
  await world.clearFaults()
  await serve(['1', '2'])
  expect(model.getFinalRecord(topic())).toEqual([1, 2, 3, 5, 6])
  model.setReadMsg('lanlan')
  await vi.waitFor(() => expect(chatOnce).toHaveBeenCalledOnce())
  expect((await sent()).at(-1)).toBe('1,2,3,5,6')
})

test('without its script, or with a record that makes no sense, nothing is overwritten', async () => {
  await serve(['1', 'x'])
  await load()
  model.setReadMsg('lanlan')
  expect([model.getFinalRecord(topic()), model.lastMsg(model.contacts[0])]).toEqual([[], ''])

  model = new ChatListModel()
  await serve([])
  await world.fault('/files/chats/lanlan-1.json', { status: 404 })
  await load()
  model.setReadMsg('lanlan')
  await new Promise((done) => setTimeout(done, 100))
  expect(await sent()).toEqual([])
  expect([model.msgCount, model.notifyContact]).toEqual([1, null])
})

test('what was read with one star is new from another that tells the same story', async () => {
  const [lanlan, motang] = ['lanlan', 'motang'].map((npcId) => new ChatTopic({ npcId, topicId: 'story' }))
  await world.fault(recordPath, { status: 500 })
  const record = new ChatRecord(1)
  await record.restored
  record.reach(lanlan, [1, 2], false)
  const restarted = new ChatRecord(1)
  await restarted.restored
  for (const each of [record, restarted]) {
    expect([each.of(lanlan), each.of(motang)]).toEqual([[1, 2], []])
  }
})

test('a script that is slow to come holds up no other', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  await serveChats({ lanlan: Array(8).fill({ lines: [{}] }) })
  await load()
  await world.hold('/files/chats/lanlan-1.json')
  void model.loadingAll()
  const last = () => world.requests('/files/chats/lanlan-7.json')
  await vi.waitFor(async () => expect(await last()).toHaveLength(1))
  // Nor has it been given up.
  expect(log).not.toHaveBeenCalled()
  log.mockRestore()
})

test("another fan starts with the server's record, whatever the one before was doing", async () => {
  await serve(['1', '2'])
  model.start()
  await load()
  const playback = model.playbackOf('lanlan')
  void playback.reply(topic(), (await model.getTopicPackage(topic()))!)
  await logIn(LoginType.weChat)
  void playback.answer(3)
  expect([model.chatList, model.contacts]).toEqual([null, []])
  await load()
  expect(model.getFinalRecord(topic())).toEqual([1, 2])
  expect(model.playbackOf('lanlan')).not.toBe(playback)
  expect(await sent()).toEqual([])
})

test('who logs in while the scripts of the first chats load gets those of the account', async () => {
  await serve([])
  model.start()
  const script = '/files/chats/lanlan-1.json'
  const letGo = await world.hold(script, { times: 1 })
  const loading = model.load()
  await vi.waitFor(async () => expect(await world.requests(script)).toHaveLength(1))
  await logIn(LoginType.weChat)
  // The home tab asks too, and is told that a load is under way.
  await model.load()
  await letGo()
  expect([await loading, await model.waitLoadCompleted()]).toEqual([true, null])
  expect([model.msgCount, model.notifyContact?.lastTopic.topicId]).toEqual([1, 'lanlan-1'])
})

test('a conversation is announced until its announcement was seen', async () => {
  await serve([])
  await load()
  const first = model.notifyContact
  expect(first?.lastTopic.topicId).toBe('lanlan-1')
  await load()
  const second = model.notifyContact
  expect(second).not.toBe(first)
  model.notifyCompleted()
  await load()
  expect(model.notifyContact).toBe(second)
  await serve([], 200)
  await load()
  expect(model.notifyContact).not.toBe(second)
})

test('a refusal keeps what is known, and says why', async () => {
  await serve([])
  await load()
  await world.fault('/api/v1/a/chat/list', { code: 5, msg: '港口在休息' })
  const loading = model.load()
  expect(await model.waitLoadCompleted()).toBe('港口在休息')
  expect([await loading, model.contacts.length]).toEqual([false, 1])
})
