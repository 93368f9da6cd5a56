/*
 * Plays conversations through the chat page in a browser, with scripts from the sandbox. A line
 * without words of its own reads as conversation and line number, so `1.3` is the third line of
 * the first conversation. `next` names the lines that may follow, `fan` marks the fan's and `wait`
 * is in seconds. `said` reads what is visible and `rows` what was reported, and most checks poll
 * because lines arrive over time.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import { ChatListModel } from '#business/model/chat/ChatListModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { devTools } from '#sandbox/devTools.ts'
import { serveChats } from '#sandbox/serveChats.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const openChat = () => openPage('/chat/chat_page', { param: { starNpcId: 'lanlan', topicId: null } })
/**
 * Answers on offer match the pattern too: an open choice among 2, 3 and 4 reads as 1.1, 1.2, 1.3,
 * 1.4. Elements that are in the document but hidden don't count.
 */
const said = () =>
  page
    .getByText(/^\d\.\d+$/)
    .elements()
    .filter((line) => getComputedStyle(line).visibility === 'visible')
    .map(({ textContent }) => textContent)
const reply = page.getByRole('button', { name: '回复', exact: true })
const title = page.getByRole('heading', { level: 1 })
/**
 * Joins action and conversation, such as `3lanlan-1` for a tap on reply. Showing and closing the
 * page have no conversation and read as plain `1` and `8`.
 */
const rows = () =>
  reported<{ action: number; json_id: string }>('lumaroo_message_detail').map(
    ({ action, json_id }) => `${action}${json_id}`,
  )

beforeEach(async () => {
  await world.reset({ all: true })
  localStorage.clear()
  await logIn()
  serviceLocator.registerSingleton(ChatListModel, new ChatListModel())
  // These tests skip the contact page, which otherwise sets the star and source for the reports.
  ReportHolder.chatMsgPage().init(3, 'lanlan')
  host.traffic.length = 0
})

/** Only the test lets time pass, however slow the machine is. */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

test('a fan chooses, thinks again, answers, leaves in the middle and finds every line once', async () => {
  const first = [
    { next: [2, 3, 4] },
    { next: [5], fan: true },
    { next: [5], fan: true },
    { next: [5], fan: true },
    { next: [6], wait: 1.5 },
    {},
  ]
  await serveChats({ lanlan: [{ lines: first }, { lines: [{ next: [2] }, {}] }] })
  const opened = await openChat()
  // The first conversation rests at its question, while the second needs no answer and shows in
  // full.
  await expect.poll(said).toEqual(['1.1', '2.1', '2.2'])
  // Not sooner: the phone's files wait for each other by the clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

  await reply.click()
  // During a choice the other conversation is out of sight.
  await expect.poll(said).toEqual(['1.1', '1.2', '1.3', '1.4'])
  await expect.element(reply).not.toBeInTheDocument()
  // The first back puts the answers away and leaves the page open.
  rootNavigator.back()
  expect(opened.isOpen).toBe(true)
  await expect.poll(said).toEqual(['1.1'])
  // The second conversation returns 1200 ms after the choice was put away: not at 1199, but with
  // the one more below.
  await pass(1199)
  expect(said()).toEqual(['1.1'])
  await pass(1)
  await expect.poll(said).toEqual(['1.1', '2.1', '2.2'])

  await reply.click()
  const send = page.getByRole('button', { name: '发送' })
  // Sending with nothing chosen must not end the choice. Of the two answers tapped next the later
  // one counts, so 1.3 is said and 1.2 is not.
  await send.click()
  await page.getByRole('button', { name: '1.2' }).click()
  await page.getByRole('button', { name: '1.3' }).click()
  await send.click()
  await pass(100)
  await expect.element(title).toHaveTextContent('对方正在输入…')
  await expect.poll(said).toEqual(['1.1', '1.3'])
  opened.close()

  await openChat()
  await expect.element(title).toHaveTextContent('对方正在输入…')
  await expect.poll(said).toEqual(['1.1', '1.3'])
  await pass(1500)
  // 1.6 has no `wait` and arrives within the same 1500 ms as 1.5.
  await expect.poll(said).toEqual(['1.1', '1.3', '1.5', '1.6'])
  await pass(1200)
  await expect.poll(said).toEqual(['1.1', '1.3', '1.5', '1.6', '2.1', '2.2'])
  await expect.element(title).toHaveTextContent('lanlan')
  await expect.element(reply).not.toBeInTheDocument()
  // Reply was tapped twice, hence two 3s. Putting the answers away adds no row, and leaving and
  // coming back give the 8 and the last 1.
  expect(rows()).toEqual(['1', '3lanlan-1', '3lanlan-1', '5lanlan-1', '8', '1'])
})

test('the newest line stays in sight, also above the answers', async () => {
  const lines = Array.from({ length: 30 }, (_, index) => ({ next: index < 29 ? [index + 2] : [] }))
  const ask = [{ next: [2, 3] }, { next: [4], fan: true }, { next: [4], fan: true }, {}]
  await serveChats({ lanlan: [{ lines }, { lines: ask }] })
  await openChat()
  // Seen means wholly between the lower edge of the header and that of the window.
  const isSeen = (text: string) => {
    const { top, bottom } = page.getByText(text, { exact: true }).element().getBoundingClientRect()
    const { bottom: end } = title.element().parentElement!.getBoundingClientRect()
    return top >= end && bottom <= innerHeight
  }
  // 30 lines of the first conversation and the question 2.1 make 31.
  await expect.poll(() => said().length).toBe(31)
  expect(isSeen('2.1')).toBe(true)

  await reply.click()
  const answer = page.getByRole('button', { name: '2.2' })
  await answer.click()
  await vi.waitFor(() => {
    const panel = page.getByRole('button', { name: '发送' }).element().getBoundingClientRect()
    const { bottom } = page.getByText('2.1', { exact: true }).element().getBoundingClientRect()
    // The panel of answers takes the bottom of the page, so the question has to end above its send
    // button.
    expect(bottom).toBeLessThan(panel.top)
  })
  await page.getByRole('button', { name: '发送' }).click()
  await expect.poll(said).toContain('2.4')
  await vi.waitFor(() => expect(isSeen('2.4')).toBe(true))
})

/** An iPhone gives a tapped button no focus: that goes to the page around it. */
async function tapOnIphone(button: Locator): Promise<void> {
  const element = button.element() as HTMLElement
  // `click()` from a script moves no focus, so the nearest element with a tabindex gets it by
  // hand.
  element.closest<HTMLElement>('[tabindex]')!.focus()
  element.click()
}

test.for([
  ['an Android phone', (button: Locator) => button.click()],
  ['an iPhone', tapOnIphone],
] as const)(
  'who can not see is led to the answers and back on %s, and hears each new line and whose it is',
  async ([, tap]) => {
    const lines = [{ next: [2, 3] }, { next: [4], fan: true }, { next: [4], fan: true }, { wait: 0.5 }]
    await serveChats({ lanlan: [{ lines }] })
    await openChat()
    const focused = () => document.activeElement?.textContent
    await reply.click()
    // Opening the choice moves the focus to the first answer, so a screen reader starts there.
    await expect.poll(focused).toBe('1.2')
    const live = page.getByText('1.1').element().closest('[aria-live]')
    expect(live?.ariaLive).toBe('polite')
    await tap(page.getByRole('button', { name: '1.3' }))
    await tap(page.getByRole('button', { name: '发送' }))
    await expect.poll(said).toEqual(['1.1', '1.3', '1.4'])
    // The answer buttons go away on sending; the focus must land on the line just said and not get
    // lost.
    expect(focused()).toBe('1.3')
    await expect.element(page.getByRole('img', { name: '我说的' })).toBeVisible()
    // Older lines may come in above.
    await expect.poll(() => live?.ariaLive).toBe('off')
  },
)

test('no answer looks chosen before a finger has chosen one', async () => {
  const touch = async (enabled: boolean) => {
    await devTools.send('Emulation.setTouchEmulationEnabled', { enabled })
  }
  // Registered before the switch is turned on, so that a failing test can't leave touch emulation
  // on for the others.
  onTestFinished(() => touch(false))
  await touch(true)
  await serveChats({ lanlan: [{ lines: [{ next: [2, 3] }, { fan: true }, { fan: true }] }] })
  await openChat()
  await expect.element(reply).toBeVisible()
  // After a key a browser rings whatever gets the focus, as an iPhone always does.
  reply.element().focus()
  await userEvent.keyboard('{Enter}')
  const answer = page.getByRole('button', { name: '1.2' })
  await expect.element(answer).toHaveFocus()
  // The answer does have the focus; just the ring that would make it look chosen is missing.
  expect(getComputedStyle(answer.element()).outlineStyle).toBe('none')
})

test('a picture opens over the chat and closes with a tap', async () => {
  const picture = new URL('/~sandbox/media/lanlan-portrait.webp', location.origin).href
  await serveChats({ lanlan: [{ lines: [{ picture }] }] })
  await openChat()
  await page.getByRole('button', { name: '看大图' }).click()
  // The picture covers the chat, which is reported like closing it (8); going back reports it as
  // shown again (1).
  await expect.poll(() => rows().slice(-2)).toEqual(['1', '8'])
  await page.getByRole('button', { name: '返回' }).click()
  await expect.poll(() => rows().slice(-3)).toEqual(['1', '8', '1'])
})

test('what came too late to be answered says so', async () => {
  const lines = [{ next: [2, 3] }, { fan: true }, { fan: true }]
  await serveChats({ lanlan: [{ lines, validity: 24 }] })
  await openChat()
  await expect
    .element(page.getByText('你的lanlan等了好久没等到你的回复，好遗憾，还有好多话没来得及跟你说哦～'))
    .toBeVisible()
  // The question can still be read, but no reply is offered.
  expect(said()).toEqual(['1.1'])
  expect(reply.query()).toBeNull()
})

test('nobody has to wait for a conversation that does not come', async () => {
  await serveChats({ lanlan: [{ lines: [{}] }] })
  await world.hold('/files/chats/lanlan-1.json')
  const opened = await openChat()
  await expect.element(page.getByText('正在处理中')).toBeVisible()
  // The first back closes the waiting dialog and the second the page, though the file is still
  // held.
  rootNavigator.back()
  rootNavigator.back()
  expect(opened.isOpen).toBe(false)
})

test('without a network the fan hears so, and can try again', async () => {
  await world.fault('/api/v1/a/chat/list', { status: 500 })
  const refused = await openChat()
  // Without the list there is no star to show, so the page closes itself. When just a
  // conversation's file fails, as below, it stays and offers a retry.
  await refused.closed
  await told('数据加载错误')

  await serveChats({ lanlan: [{ lines: [{}] }] })
  await world.fault('/files/chats/lanlan-1.json', { status: 500 })
  await openChat()
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  await serveChats({ lanlan: [{ lines: [{}] }] })
  await retry.click()
  await expect.poll(said).toEqual(['1.1'])
})
