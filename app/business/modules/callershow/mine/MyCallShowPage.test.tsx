/*
 * Checks the page of own caller shows against a fake Android phone and the sandbox server, which
 * each supply a part of it. host.remember sets what the phone has stored, host.answer replaces one
 * of its answers, and the event add_call_show_setting makes the page load again. Several tests
 * hold an answer back to overlap a load with a change, and expect the page to end with what the
 * phone holds.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { LoginType } from '#login'
import { rootNavigator, videos } from '#platform'
import { FakeVideo } from '#sandbox/FakeVideo.ts'
import { isOn } from '#sandbox/isOn.ts'
import { host, logIn, openPage, reported, startHost, world } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
// Loaded here, they take nothing of the first test's time.
import '../../video/VideoDetailPage.tsx'
import '../cover/CallShowPlayerCover.tsx'
import '../list/CallShowListPage.tsx'
import './MyCallShowPage.tsx'

const channel = 'com.vendra.callershow.channel'
/**
 * Sources handed to the fake player, in the order they were opened; emptied before each test.
 */
const played: unknown[] = []
/**
 * The form in which the phone stores a show; status 1 means switched on.
 */
const stored = (id: number, status: number) => ({
  id,
  show_id: String(id),
  status,
  showEntity: { show_id: String(id), show_name: `来电 ${id}`, m3u8_url: `https://example.com/${id}.m3u8` },
})
const switches = page.getByRole('switch')
/**
 * The switches from top to bottom, as the texts 'true' and 'false'.
 */
const states = () => switches.elements().map((element) => element.ariaChecked)
const rows = () => reported('lumaroo_mycallshow')

beforeEach(async () => {
  await world.reset({ all: true })
  // The reset comes first, then the phone is started as Android, before any page is opened.
  startHost('android')
  played.length = 0
  vi.spyOn(videos, 'open').mockImplementation((source) => {
    played.push(source)
    return new FakeVideo(source)
  })
})

test('a switch says what the phone says, and the counts are told once', async () => {
  host.remember('caller shows', [stored(1, 1), stored(2, 0)])
  await openPage('/call_show/mine', { isFromMinePage: 'true' })
  await vi.waitFor(() => expect(states()).toEqual(['true', 'false']))
  await expect.element(page.getByText('已购买')).toBeVisible()

  // The phone refuses the change. The next lines wait for its call before looking at the switches,
  // as an unchanged switch would prove nothing earlier.
  host.answer(channel, 'updateCallShowSettings', () => false)
  await switches.first().click()
  await vi.waitFor(() => expect(host.calls(channel, 'updateCallShowSettings')).toHaveLength(1))
  expect(states()).toEqual(['true', 'false'])

  // Changes the stored shows behind the page's back; the event is what makes it read them again.
  host.remember('caller shows', [stored(1, 1), stored(2, 1)])
  EasyEvents.notify({ name: 'add_call_show_setting', payload: true })
  await vi.waitFor(() => expect(states()).toEqual(['true', 'true']))
  // The second load adds no further row with action 1. Source 2 comes from isFromMinePage being
  // 'true'.
  expect(rows().map(({ action, source }) => [action, source])).toEqual([
    [1, 2],
    [3, 2],
  ])
  // These numbers are still those of the first load, one of two switched on, though both are on by
  // now.
  expect(rows()[0]).toMatchObject({ callshow_totalnum: '2', callshow_settingnum: '1' })
})

test('what was unlocked stays when the server fails, and a phone that can’t say is asked again', async () => {
  const heading = (name: string) => page.getByRole('heading', { name })
  host.remember('caller shows', [stored(1, 1)])
  // Typed as a promise of text, so that later steps can let the same mock succeed.
  const query = vi.fn(() => Promise.reject(new Error('busy')) as Promise<string>)
  host.answer(channel, 'queryAllCallerShow', query)
  await openPage('/call_show/mine')
  await expect.element(heading('已购买')).toBeVisible()
  // The roles change: the phone answers now and the server fails. The retry has to bring the
  // switches all the same.
  query.mockImplementation(async () => JSON.stringify([stored(1, 1)]))
  await world.fault('/api/v1/a/call_show/unlock_list', { status: 500 })
  const retry = page.getByRole('button', { name: '重试' })
  await retry.click()
  await vi.waitFor(() => expect(states()).toEqual(['true']))
  // A show set meanwhile stands there, whatever the server says.
  query.mockImplementation(async () => JSON.stringify([stored(1, 1), stored(2, 1)]))
  EasyEvents.notify({ name: 'add_call_show_setting', payload: true })
  await vi.waitFor(() => expect(states()).toEqual(['true', 'true']))
  await expect.element(heading('已购买')).toBeVisible()
  // But not for another fan.
  await logIn(LoginType.weChat)
  await expect.element(retry).toBeVisible()
  await expect.element(heading('已购买')).not.toBeInTheDocument()
})

test('a set show plays from the phone, which keeps the server’s address', async () => {
  host.remember('caller shows', [stored(1, 1)])
  host.answer(channel, 'getCallShowPath', () => '/phone/1.mp4')
  await openPage('/call_show/mine')
  await page.getByRole('button', { name: '来电 1' }).click()
  // The path the phone gave is played as a file, not the m3u8 address in the record.
  await vi.waitFor(() => expect(played).toEqual([{ kind: 'file', path: '/phone/1.mp4' }]))
  await expect.element(page.getByRole('button', { name: '移除' })).toBeVisible()
  rootNavigator.back()
  await switches.first().click()
  await vi.waitFor(() => expect(states()).toEqual(['false']))
  const { args } = host.calls(channel, 'updateCallShowSettings')[0]
  expect(JSON.parse((args as { data: string }).data)).toEqual(expect.objectContaining({ status: 0 }))
  // Playing must not write the phone's path into the record, since switching sends the whole
  // record back to be stored.
  expect((args as { data: string }).data).toContain('"m3u8_url":"https://example.com/1.m3u8"')
})

test('a show set during a load is there after it', async () => {
  // Keeps the server's part of the load open until letGo is called.
  const letGo = await world.hold('/api/v1/a/call_show/unlock_list')
  await openPage('/call_show/mine')
  // Makes sure that the phone has already answered with no shows; the one stored next is missing
  // from that first reading, and just a second one can find it.
  await vi.waitFor(() => expect(host.calls(channel, 'queryAllCallerShow')).toHaveLength(1))
  host.remember('caller shows', [stored(1, 1)])
  EasyEvents.notify({ name: 'add_call_show_setting', payload: true })
  await letGo()
  await vi.waitFor(() => expect(states()).toEqual(['true']))
})

test('a switch that the phone takes during a reload shows what the phone holds', async () => {
  host.remember('caller shows', [stored(1, 1)])
  await openPage('/call_show/mine')
  await vi.waitFor(() => expect(states()).toEqual(['true']))
  // Replaced at once by the promise's resolve; calling take then lets the phone finish the switch.
  let take = () => {}
  const taken = new Promise<void>((resolve) => {
    take = resolve
  })
  // The phone stores its new state only after the wait, and with one show instead of two, so its
  // list can be told from the page's own.
  host.answer(channel, 'updateCallShowSettings', async () => {
    await taken
    host.remember('caller shows', [stored(1, 0)])
    return true
  })
  await switches.first().click()
  host.remember('caller shows', [stored(1, 1), stored(2, 1)])
  EasyEvents.notify({ name: 'add_call_show_setting', payload: true })
  await vi.waitFor(() => expect(states()).toEqual(['true', 'true']))
  take()
  // A single switch shows that the phone was read again. Had the page merely flipped its old
  // record, two would remain, ['false', 'true'].
  await vi.waitFor(() => expect(states()).toEqual(['false']))
})

test('a guest without any goes back to the list that led here', async () => {
  // Kept to prove at the end that the same list is still open and no new one was laid on top.
  const list = await openPage('/call_show/main')
  await logIn(LoginType.device)
  await page.getByRole('button', { name: '我的来电' }).click()
  await page.getByRole('button', { name: '去看看' }).click()
  await isOn('/call_show/main')
  expect(list.isOpen).toBe(true)
  // The row for opening the list is sent again, now with source 2 for a visit that began on the
  // empty page.
  expect(reported('lumaroo_callshow').at(-1)).toMatchObject({ action: 1, source: 2 })
})
