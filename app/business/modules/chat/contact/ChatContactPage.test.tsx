/*
 * Runs the contact page in a browser against the sandbox server: the order and words of its rows,
 * the way to a star and back, being covered while loading, and a refused list. Each test prepares
 * its chats or faults before it opens the page, because opening starts the load.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ChatListModel } from '#business/model/chat/ChatListModel.ts'
import { ChatModelHolder } from '#business/model/chat/ChatModelHolder.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { serveChats } from '#sandbox/serveChats.ts'
import { host, openPage, reported, world } from '#sandbox/testing.ts'

const listPath = '/api/v1/a/chat/list'

beforeEach(async () => {
  await world.reset({ all: true })
  // The list model is a singleton, so without a new one the rows of an earlier test would still be
  // there.
  serviceLocator.registerSingleton(ChatListModel, new ChatListModel())
  host.traffic.length = 0
})

test('stars stand in the order of their newest words, and what was read is read', async () => {
  // The same day in every time zone.
  const noon = new Date(1970, 0, 2, 12).getTime() / 1000
  // The newest starts are noon + 200, + 100 and + 0, hence maiyu, lanlan, motang. One of motang's
  // two conversations is recorded to its end, so its count is 1.
  await serveChats({
    lanlan: [{ startAt: noon + 100 }],
    motang: [
      { startAt: noon },
      {
        startAt: noon,
        lines: [{ next: [2] }, { fan: true, text: '晚安，<s:棠棠>！' }],
        records: ['1', '2'],
      },
    ],
    maiyu: [{ startAt: noon + 200, lines: [{ picture: 'x' }] }],
  })
  const opened = await openPage('/chat/contact')
  const contacts = page.getByRole('button').filter({ has: page.getByRole('time') })
  await expect
    .poll(() => contacts.elements().map(({ textContent }) => textContent))
    .toEqual([
      '1maiyu1月2日你收到一张图片',
      '1lanlan1月2日所以现在打字的，真的是我。',
      '1motang1月2日晚安，motang！',
    ])

  await contacts.nth(1).click()
  await expect.element(page.getByRole('heading', { name: 'lanlan' })).toBeVisible()
  expect(reported('lumaroo_message_list')).toMatchObject([
    { action: 1 },
    { action: 3, star_id: 'lanlan', json_id: 'lanlan-1' },
  ])
  await vi.waitFor(() =>
    expect(reported('lumaroo_message_detail')).toMatchObject([{ action: 1, star_id: 'lanlan', source: 3 }]),
  )
  // The first match is the row on the page below, the second the line in the chat.
  await expect.element(page.getByText('所以现在打字的，真的是我。').nth(1)).toBeVisible()
  rootNavigator.pop()
  // The text now begins with the name: the count of 1 before it has gone.
  await expect.element(contacts.nth(1)).toHaveTextContent(/^lanlan/)

  await world.reset()
  await page.getByRole('button', { name: '返回' }).click()
  expect(opened.isOpen).toBe(false)
  expect(reported('lumaroo_message_list').at(-1)).toMatchObject({ action: 6 })
  // Closing the page asks for the list once more.
  await vi.waitFor(async () => expect(await world.requests(listPath)).toHaveLength(1))
})

test('what still loads goes on unseen once another page has opened', async () => {
  await serveChats({ lanlan: [{ lines: [{}] }, { lines: [{}] }] })
  await ChatModelHolder.model.load()
  await world.hold('/files/chats/lanlan-1.json')
  await openPage('/chat/contact')
  await expect.element(page.getByText('正在处理中')).toBeVisible()
  // Covering the page for a moment is enough to close the loading dialog, although the held file
  // is still on its way.
  rootNavigator.push(() => null).close()
  expect(rootNavigator.top?.kind).toBe('page')
})

test('a list that is refused says why, and can be asked for again', async () => {
  await world.fault(listPath, { code: 5, msg: '港口在休息' })
  await openPage('/chat/contact')
  await expect.element(page.getByText('港口在休息')).toBeVisible()
  await world.clearFaults()
  await page.getByRole('button', { name: '重试' }).click()
  await expect.element(page.getByText('澜澜')).toBeVisible()
})
