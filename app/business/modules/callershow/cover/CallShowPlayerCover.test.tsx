/*
 * Drives the caller show pager in a browser with a fake phone and fake videos, and checks what the
 * user reads, what the phone is asked and which report rows go out. The helper open brings up the
 * pager over the task page and returns once its first row is there, so the tests start from a
 * known list of rows. Answers of the phone are set per test through host.answer, before the tap
 * that needs them. The event listener and its mock are shared by the whole file and are cleared
 * between tests.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { callShowVideo } from '#business/bean/callershow/callShowVideo.ts'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { rootNavigator, videos } from '#platform'
import { FakeVideo } from '#sandbox/FakeVideo.ts'
import { Finger } from '#sandbox/Finger.ts'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { setOnPhone } from '../callShowLook.ts'
import { openCallShowPager } from '../openCallShowPager.ts'
// Loaded here, they take nothing of the first test's time.
import '../../video/VideoDetailPage.tsx'
import './CallShowPlayerCover.tsx'

const channel = 'com.vendra.callershow.channel'
const heard = vi.fn()
// Registered once for all tests, so heard collects the payloads of whichever test is running.
EasyEvents.register('add_call_show_setting', { valueListener: ({ payload }) => heard(payload) })

/**
 * A free show that more can override. Being free, its set button reads just 设置明星来电, which the
 * exact name match of button relies on; a price would become part of the name.
 */
const show = (id: number, more: object = {}) =>
  callShowVideo.fromJson({
    video_id: String(id),
    mp4_path: `https://example.com/${id}.mp4`,
    name: `来电 ${id}`,
    gif: '',
    jpg: `https://example.com/${id}.webp`,
    unlock_type: 'free',
    unlock_is: '0',
    ...more,
  })
/** Only the watched video's buttons take taps. */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const set = button('设置明星来电').first()
/**
 * Reduces a row to three columns: the step, the kind of failure and the missing permissions.
 */
const process = (): unknown[] =>
  reported('lumaroo_callshow_settingprocess').map(({ action, fail_type, permission }) => [
    action,
    fail_type,
    permission,
  ])
const details = () => reported('lumaroo_callshow_detail').map(({ action }) => action)

async function open(...entities: ReturnType<typeof show>[]) {
  await openPage('/task_page/main')
  // Forgets the traffic of the task page, so that what is counted from here on belongs to the
  // pager.
  host.traffic.length = 0
  const pager = openCallShowPager({ entities, position: 0, source: 6 })
  // Row 1 marks the shown cover; a tap before it could reach a page that isn't ready.
  await vi.waitFor(() => expect(details()).toEqual([1]))
  return pager
}

beforeEach(async () => {
  vi.restoreAllMocks()
  // No real media is opened, so the example addresses are never loaded.
  vi.spyOn(videos, 'open').mockImplementation((source) => new FakeVideo(source))
  await world.reset({ all: true })
  // Comes after the reset, so events sent during it don't count for the test.
  heard.mockClear()
})

// Each case gives the phone's answer, the text shown and the last row. A returned 1 ends in step
// 2; a returned -3 and a rejected promise both end in step 3, told apart by the second column, 2
// against 3.
test.for<[string, () => unknown, string, unknown[]]>([
  ['sets it', () => 1, '设置成功', [2, 99, '9999']],
  ['can’t fetch it', () => -3, '设置失败!', [3, 2, '9999']],
  ['raises an error', () => Promise.reject(new Error('busy')), '设置失败!', [3, 3, '9999']],
])('the phone %s: the fan, the app and the rows hear of it', async ([, answer, text, row]) => {
  host.answer(channel, 'setCallerShow', answer)
  await open(show(7))
  await set.click()
  await expect.element(page.getByText(text)).toBeVisible()
  // The waiting text has to be gone first, or the step back below could close that instead of the
  // success message.
  await vi.waitFor(() => expect(page.getByText('正在处理中...').elements()).toHaveLength(0))
  if (text === '设置成功') rootNavigator.back()
  // The event goes out once in either case, with true for success and false for failure.
  await vi.waitFor(() => expect(heard.mock.calls).toEqual([[text === '设置成功']]))
  await vi.waitFor(() => expect(process()).toEqual([[1, 99, '9999'], row]))
  const { args } = host.calls(channel, 'setCallerShow')[0]
  // The data is JSON text whose setting is JSON text again, hence the two parses. The jpg of the
  // show arrives as cover_url.
  const { setting } = JSON.parse((args as { data: string }).data)
  expect(JSON.parse(setting).showEntity).toMatchObject({ cover_url: 'https://example.com/7.webp' })
})

test('without the permissions nothing is sent, and the rows say which ones are missing', async () => {
  // 2 stands for a refusal here; the next test answers 1 to let the setting go on.
  vi.spyOn(PermissionManager.get(), 'request').mockResolvedValue(2)
  vi.spyOn(PermissionManager.get(), 'getUnAuthoritiesPermissions').mockResolvedValue([31, 32])
  await open(show(7))
  await set.click()
  // The missing ids are joined with a comma, [31, 32] giving '31,32', where the other rows carry
  // '9999'.
  await vi.waitFor(() => expect(process().at(-1)).toEqual([3, 1, '31,32']))
  expect(host.calls(channel, 'setCallerShow')).toEqual([])
})

test('two quick taps set it once', async () => {
  let allow = (_: number) => {}
  // The promise is built at once, so allow already holds its resolve before the first tap; the
  // request then stays open until the test calls it.
  vi.spyOn(PermissionManager.get(), 'request').mockReturnValue(
    new Promise((resolve) => {
      allow = resolve
    }),
  )
  host.answer(channel, 'setCallerShow', () => 1)
  await open(show(7))
  await expect.element(set).toBeVisible()
  // Clicks the elements directly, with no waiting between them, so the second tap falls while the
  // first still asks for permission. The two buttons take different ways into the cover state, and
  // both have to meet the same guard.
  for (const tapped of [button('接听').first(), set]) (tapped.element() as HTMLElement).click()
  await expect.element(page.getByText('正在处理中...')).toBeVisible()
  allow(1)
  await expect.element(page.getByText('设置成功')).toBeVisible()
  expect(host.calls(channel, 'setCallerShow')).toHaveLength(1)
})

test('who sends the waiting away hears all the same when the phone is ready', async () => {
  let end = (_: number) => {}
  // Holds the phone's answer back; end gets the real resolve when the phone is first asked.
  host.answer(channel, 'setCallerShow', () => new Promise((resolve) => (end = resolve)))
  await open(show(7))
  const waiting = page.getByText('正在处理中...')
  // The second round taps while the first call is still open: the waiting text returns, but no
  // second call goes to the phone.
  for (let taps = 0; taps < 2; taps++) {
    await set.click()
    await expect.element(waiting).toBeVisible()
    rootNavigator.back()
    await expect.element(waiting).not.toBeInTheDocument()
  }
  end(1)
  await expect.element(page.getByText('设置成功')).toBeVisible()
  expect(host.calls(channel, 'setCallerShow')).toHaveLength(1)
})

test('a show that other music has paused can be played again', async () => {
  await open(show(7))
  // One show was opened, so the first result of the mocked open is the video on screen.
  const [video] = vi.mocked(videos.open).mock.results.map(({ value }) => value as FakeVideo)
  await vi.waitFor(() => expect(video.value.isPlaying).toBe(true))
  const play = button('播放')
  expect(play.elements()).toEqual([])
  // Reports a pause that no button of the page asked for, as other music would cause; this alone
  // has to bring up the play button.
  video.emit({ isPlaying: false })
  await play.click()
  expect(video.value.isPlaying).toBe(true)
  await expect.element(play).not.toBeInTheDocument()
})

test('a swipe that begins on a call button leads on and sets nothing', async () => {
  await open(show(7), show(8))
  const answer = button('接听').first()
  // Waits until the page has glided in.
  await answer.hover()
  const { left, top } = answer.element().getBoundingClientRect()
  const finger = new Finger(16)
  await finger.down(left + 33, top + 100)
  await finger.move(0, -300)
  await finger.up()
  // Sorted, the expected rows are [1, 1, 2]: the 1 from opening, then a 1 and a 2 that the swipe
  // adds.
  await vi.waitFor(() => expect(details()).toEqual([1, 2, 1].toSorted()))
  // An empty list means that the press on the answer button didn't count as a tap, since a tap
  // would have left a row with step 1.
  expect(process()).toEqual([])
})

test('a stored show is removed by its id; what fails leaves the page open', async () => {
  // This tag is what makes the show count as stored on the phone: the cover then offers 移除 and
  // leaves out the heart.
  const stored = show(7, { tag_id: setOnPhone })
  const pager = await open(stored)
  expect(page.getByRole('button', { name: '喜欢' }).elements()).toHaveLength(0)
  const remove = async () => {
    await button('移除').click()
    await button('确认').click()
  }
  // Fails first and works second on the same pager, which shows that a failed removal can be tried
  // again.
  host.answer(channel, 'deleteCallerShow', () => Promise.reject(new Error('busy')))
  await remove()
  await expect.element(page.getByText('移除失败')).toBeVisible()
  expect(pager.isOpen).toBe(true)
  host.answer(channel, 'deleteCallerShow', () => null)
  await remove()
  // Waits for the page to close by itself; the test makes no step back.
  expect(await pager.closed).toBe(true)
  expect(host.calls(channel, 'deleteCallerShow').at(-1)?.args).toEqual({
    target_phone_num: null,
    show_id: '7',
  })
  // After the 1 from opening, the two tries leave two rows with 7 but a single 8, as just one of
  // them removed the show.
  expect(details()).toEqual([1, 7, 7, 8])
})
