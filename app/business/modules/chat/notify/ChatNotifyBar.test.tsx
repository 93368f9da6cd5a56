import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ChatListModel } from '#business/model/chat/ChatListModel.ts'
import { GlobalRouteObserver } from '#common/route/GlobalRouteObserver.ts'
import { Life, rootNavigator, serviceLocator } from '#platform'
import { serveChats } from '#sandbox/serveChats.ts'
import { openPage, world } from '#sandbox/testing.ts'
import { ChatNotifyUtil } from './ChatNotifyUtil.ts'

rootNavigator.observe(GlobalRouteObserver.instance)
const card = page.getByRole('status')
const close = card.getByRole('button', { name: '关闭' })
let life: Life
let model: ChatListModel

/** Each star has written at its time. */
async function write(times: Record<string, number>): Promise<void> {
  const stars = Object.entries(times).map(([star, startAt]) => [star, [{ startAt }]])
  await serveChats(Object.fromEntries(stars), { timeStamp: Math.max(...Object.values(times)) + 1 })
  await model.load()
}

beforeEach(async () => {
  await world.reset({ all: true })
  localStorage.clear()
  model = serviceLocator.registerSingleton(ChatListModel, new ChatListModel())
  await openPage('/task_page/main')
  // Only a test lets time pass, however slow the machine is.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  life = new Life()
  ChatNotifyUtil.observe(life)
})

afterEach(() => life.end())

test('a second star waits until the first was seen, and both are announced once', async () => {
  await write({ lanlan: 100 })
  await expect.element(card).toHaveTextContent('lanlan')
  await write({ lanlan: 100, motang: 200 })
  await expect.element(card).toHaveTextContent('lanlan')
  await close.click()
  await expect.element(card).not.toBeInTheDocument()
  await write({ lanlan: 100, motang: 200 })
  await expect.element(card).toHaveTextContent('motang')
  await close.click()
  await write({ lanlan: 100, motang: 200 })
  await expect.element(card).not.toBeInTheDocument()
})

test('it leaves with any page that opens, and opens its own conversation', async () => {
  await write({ lanlan: 100 })
  await expect.element(card).toBeVisible()
  rootNavigator.push(() => null).close()
  await expect.element(card).not.toBeInTheDocument()

  await write({ lanlan: 300 })
  await card.getByRole('button').first().click()
  await expect.element(page.getByRole('heading', { name: 'lanlan' })).toBeVisible()
  await expect.element(card).not.toBeInTheDocument()
})

test('it leaves by itself', async () => {
  await write({ lanlan: 100 })
  await expect.element(card).toBeVisible()
  vi.advanceTimersByTime(5000)
  await expect.element(card).not.toBeInTheDocument()
})
