/*
 * Drives the send page in a browser against a sandboxed server and phone, and compares what the
 * fan sees with what reached the server. Each test starts from a reset world with a logged-in fan,
 * no draft left over, the hot topics loaded and the traffic list empty. Faults and held requests
 * are set by path before the tap that runs into them. One test works on the model alone, without a
 * page.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType } from '#login'
import { localFiles, rootNavigator, serviceLocator } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { Finger } from '#sandbox/Finger.ts'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { isOn } from '#sandbox/isOn.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { TopicSendModel } from './TopicSendModel.ts'

const publish = '/api/v1/u/post/publish'
const words = page.getByPlaceholder('说点什么...')
const send = page.getByRole('button', { name: '发送' })
const add = page.getByRole('button', { name: '添加图片' })
/**
 * A tile's button has no label of its own; its name comes from the image's alt text, which is the
 * file name.
 */
const picture = (name: string) => page.getByRole('button', { name })
const rows = () => reported('lumaroo_publish_post')

/**
 * Waiting for the last name is enough: Thumbnails draws one picture after the other, so the
 * earlier ones are done by then. It needs at least one name that can be drawn.
 */
async function pick(...names: string[]) {
  host.chosenImages = names
  await add.click()
  await expect.element(page.getByRole('img', { name: names.at(-1) })).toBeVisible()
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  // What the test before left half-written.
  new TopicSendModel().forget()
  // With topics in the list, showTopics returns without a request; the test of missed topics
  // empties it to go the other way.
  await serviceLocator.get(TopicHotModel).loadCenterData()
  // Comes last, after the login and the topics have made their own requests.
  host.traffic.length = 0
})

test('a post outlives the way to the phone number, and then goes out whole', async () => {
  const opened = await openPage('/topic/send', { topic_id: '105' })
  await words.fill(' 晚安，港湾\n')
  await pick('lanlan-portrait.webp', 'youqing-pier.webp')
  await page.getByRole('button', { name: '#选择话题#' }).click()
  await page.getByRole('button', { name: /^2 今夜放灯/ }).click()
  await page.getByRole('button', { name: /^1 晚安港湾/ }).click()
  await page.getByRole('button', { name: '去掉今夜放灯，写一句给她' }).click()
  await send.click()
  await isOn('/topic/cert')
  expect(KToast.show).not.toHaveBeenCalled()
  rootNavigator.back()
  await expect.element(words).toHaveValue(' 晚安，港湾\n')

  await TopicApi.requestCert('13800000000', '246810')
  await send.click()
  await told('发帖成功')
  await opened.closed
  // Two taps on send, yet one row with action 2: it is reported only when the post is out.
  expect(rows()).toEqual([
    expect.objectContaining({ action: 1 }),
    expect.objectContaining({ action: 2, photo_num: 2, topic_num: 2 }),
  ])
  const sent = (await world.fields(publish)).at(-1)!
  // The route's 105 comes first, then the taps in their order; dropping the middle topic leaves
  // 105,101. The text keeps its space and line break, as trimming serves only the check for
  // emptiness.
  expect(sent).toMatchObject({ topic_id: '105,101', text: ' 晚安，港湾\n', file_type: '1' })
  expect(sent.file_path.split(',')).toHaveLength(2)
  // The first try had uploaded both pictures. The model keeps their paths under the images array,
  // which hasn't changed since, so the second try skips the upload.
  expect(await world.requests('/api/v1/u/post/upload_pre')).toHaveLength(1)
})

test('what can’t be sent stays, and the fan hears why', async () => {
  await TopicApi.requestCert('13800000000', '246810')
  await openPage('/topic/send')
  await words.fill('   ')
  await send.click()
  await told('写点什么')
  await words.fill('晚安')
  await pick('wide.jpg')
  await send.click()
  await told('上传图片失败')
  // Not through pick(), which would wait for an image with the file's name: a picture that can't
  // be drawn shows the icon's alt text instead.
  host.chosenImages = ['unreadable.jpg']
  await add.click()
  await expect.element(page.getByRole('img', { name: '图片打不开' })).toBeVisible()
  await send.click()
  await told('上传图片失败')
  await fillPhone()
  await send.click()
  await told('手机无法保存文件，请检查存储空间')
  // None of the four tries got as far as publishing, and the page is still open for another.
  expect(await world.requests(publish)).toEqual([])
  expect(rootNavigator.top?.name).toBe('/topic/send')
})

test('topics that the start has missed come when the fan asks for them, and outlast a failure', async () => {
  const hot = serviceLocator.get(TopicHotModel)
  // The empty list is what makes the tap load topics at all.
  hot.hotTopicList = []
  // Fails once only, so the second tap gets its answer.
  await world.fault('/api/v1/a/post/hot_topics', { status: 500, times: 1 })
  await openPage('/topic/send')
  const ask = page.getByRole('button', { name: '#选择话题#' })
  await ask.click()
  await told('服务器开小差了，请稍后重试')
  await ask.click()
  const first = page.getByRole('button', { name: /^1 晚安港湾/ })
  await expect.element(first).toBeVisible()
  // Without `times` the fault stays for the reload, which must not clear the topics already on
  // screen.
  await world.fault('/api/v1/a/post/hot_topics', { status: 500 })
  await hot.loadCenterData()
  await expect.element(first).toBeVisible()
})

test('who leaves a post half-written is asked first', async () => {
  // A topic from the link alone is no reason to ask: back closes the page at once. A picture is,
  // as the next part shows.
  const untouched = await openPage('/topic/send', { topic_id: '105' })
  rootNavigator.back()
  expect(untouched.isOpen).toBe(false)

  const opened = await openPage('/topic/send')
  await pick('lanlan-portrait.webp')
  rootNavigator.back()
  await page.getByRole('button', { name: '继续写' }).click()
  await words.fill('晚安')
  expect(opened.isOpen).toBe(true)
  rootNavigator.back()
  await page.getByRole('button', { name: '放弃' }).click()
  await opened.closed
})

test('a post that takes minutes is sent once, however often the fan tries, and not given up', async () => {
  await TopicApi.requestCert('13800000000', '246810')
  await world.reset()
  // Keeps the publishing unanswered, so the model stays in the state in which the post can't be
  // given up.
  await world.hold(publish)
  await openPage('/topic/send')
  await words.fill('晚安')
  await send.click()
  await vi.waitFor(async () => expect(await world.requests(publish)).toHaveLength(1))
  const waiting = page.getByText('正在处理中...')
  for (const retry of [() => send.click(), () => rootNavigator.back()]) {
    // Only Date is faked, a minute ahead for this one step back, which sends the waiting dialog
    // away. Either retry brings it up again: send shows it before anything else, and leaving goes
    // through waitForServer.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
    rootNavigator.back()
    vi.useRealTimers()
    await expect.element(waiting).not.toBeInTheDocument()
    await retry()
    await expect.element(waiting).toBeVisible()
  }
  expect(await world.requests(publish)).toHaveLength(1)
})

test('a post that a link closed waits for its fan, until they give it up', async () => {
  await openPage('/topic/send', { topic_id: '105' })
  await words.fill('晚安')
  await pick('lanlan-portrait.webp')
  // Leaves without the question that back asks, so the draft is neither confirmed nor given up.
  RouteToPage.toMain()
  const again = await openPage('/topic/send')
  await expect.element(words).toHaveValue('晚安')
  await expect.element(picture('lanlan-portrait.webp')).toBeVisible()
  // The page was opened without topic_id this time, so the topic can only come from the kept
  // draft.
  await expect.element(page.getByRole('button', { name: /^去掉/ })).toBeVisible()
  rootNavigator.back()
  await page.getByRole('button', { name: '放弃' }).click()
  await again.closed
  await openPage('/topic/send')
  await expect.element(words).toHaveValue('')
})

test('a post closed while its pictures are on their way is not published', async () => {
  const opened = await openPage('/topic/send')
  await pick('lanlan-portrait.webp')
  await words.fill('晚安')
  const prepare = '/api/v1/u/post/upload_pre'
  const letGo = await world.hold(prepare)
  await send.click()
  await vi.waitFor(async () => expect(await world.requests(prepare)).toHaveLength(1))
  // Closes the page while the upload is held; the model looks at isDisposed once the upload
  // returns and stops there.
  opened.close()
  await letGo()
  await isOn('/home')
  const isUploaded = async () => (await world.requests()).some(({ method }) => method === 'PUT')
  // Waits until a picture has really gone up. Before that, finding no publish request would prove
  // nothing.
  await vi.waitFor(async () => expect(await isUploaded()).toBe(true))
  await answered()
  expect(await world.requests(publish)).toEqual([])
})

test('a picture that comes after its post was given up takes no other’s place', async () => {
  // Lets the test decide when the picture has been read, here after the post was given up.
  let bring = (_: Blob) => {}
  const late = new Promise<Blob>((resolve) => (bring = resolve))
  const post = new TopicSendModel()
  post.change({ text: '晚安', images: [{ id: '1', name: 'late.webp', read: () => late }] })
  const sent = post.send()
  post.giveUp()
  post.dispose()
  // upload names its files by position, so late.webp as the first picture would land in 0.webp,
  // just where the next post's first picture may lie.
  const place = `${await localFiles.directory('support')}/posttemp/0.webp`
  await localFiles.write(place, new Blob(['next']))
  bring(new Blob(['late']))
  // The model answers false, and the file still holds the next post's content because upload
  // checks between reading and writing.
  expect([await sent, await (await localFiles.read(place)).text()]).toEqual([false, 'next'])
})

test('another account that logs in meanwhile doesn’t publish the post', async () => {
  const prepare = '/api/v1/u/post/upload_pre'
  // The refusal comes during the upload, and the mocked dialog then logs in with a different
  // account.
  await world.fault(prepare, { status: 401, body: '{"code":100402}', times: 1 })
  const dialog = vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementation(async ({ onClose }) => {
    await logIn(LoginType.weChat)
    await TopicApi.requestCert('13800000000', '246810')
    onClose(true)
  })
  await openPage('/topic/send')
  await pick('lanlan-portrait.webp')
  await words.fill('晚安')
  await send.click()
  // The page now shows the draft of the new account, which has none.
  await expect.element(words).toHaveValue('')
  await isOn('/topic/send')
  dialog.mockRestore()
  // [{}] matches exactly one request, whatever it holds: the upload was prepared once and nothing
  // was published.
  expect([await world.requests(prepare), await world.requests(publish)]).toMatchObject([[{}], []])
  await logIn()
  await expect.element(words).toHaveValue('晚安')
  await expect.element(picture('lanlan-portrait.webp')).toBeVisible()
})

// The same loss of login at two points: while the pictures are prepared, and at the publishing
// itself. The draft belongs to the account, so the field empties on logout and fills again on
// login.
test.for([
  ['pictures', '/api/v1/u/post/upload_pre', true],
  ['text', publish, false],
] as const)(
  'who is logged out while the %s go out hears it, and finds the post again',
  async ([, path, hasPicture]) => {
    await openPage('/topic/send')
    if (hasPicture) await pick('lanlan-portrait.webp')
    await words.fill('晚安，港湾')
    await world.fault(path, { status: 401, times: 1 })
    await send.click()
    await told('登录已失效，请重新登录')
    await expect.element(words).toHaveValue('')
    await logIn()
    await expect.element(words).toHaveValue('晚安，港湾')
  },
)

test('a guest’s post goes out with the account that they log in with, whose own stays', async () => {
  await openPage('/topic/send')
  await words.fill('晚安')
  // From here on a guest writes: 晚安 stays behind as the first account's draft, and 早安 becomes the
  // guest's own.
  await logIn(LoginType.device)
  await pick('lanlan-portrait.webp')
  await words.fill('早安')
  const dialog = vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementation(async ({ onClose }) => {
    await logIn()
    await TopicApi.requestCert('13800000000', '246810')
    onClose(true)
  })
  // Also where it takes two tries.
  await world.fault(publish, { code: 100500, msg: '系统繁忙', times: 1 })
  await send.click()
  await told('发帖失败:系统繁忙')
  // After the failed try the account is logged in, but the page must still show the guest's post
  // and not the account's 晚安.
  await expect.element(words).toHaveValue('早安')
  await send.click()
  await told('发帖成功')
  dialog.mockRestore()
  expect((await world.fields(publish)).at(-1)).toMatchObject({ text: '早安' })
  await isOn('/home')
  await openPage('/topic/send')
  // Publishing the guest's post has not used up the account's own draft.
  await expect.element(words).toHaveValue('晚安')
})

test('the picture on screen is thrown out, not the one that was tapped', async () => {
  // Nine names, as many as maxImages allows, so the button for more is gone until one is thrown
  // out.
  const names = [
    'lanlan-portrait.webp',
    'youqing-pier.webp',
    'yanzhou-portrait.webp',
    'shuoye-pier.webp',
    'maiyu-view-clouds.webp',
    'motang-portrait.webp',
    'goods-lamp.webp',
    'goods-gull.webp',
    'youqing-portrait.webp',
  ]
  await openPage('/topic/send')
  await pick(...names)
  expect(add.elements()).toHaveLength(0)
  await picture(names[1]).click()
  await expect.element(page.getByText('2/9')).toBeVisible()
  // A drag of 200 to the left turns from the second picture to the third, so the tapped index and
  // the one on screen differ.
  const finger = new Finger(16)
  await finger.down(300, 400)
  await finger.move(-200, 0)
  await finger.up()
  await expect.element(page.getByText('3/9')).toBeVisible()
  await page.getByRole('button', { name: '删除图片' }).click()
  await expect.element(add).toBeVisible()
  expect(picture(names[1]).elements()).toHaveLength(1)
  expect(picture(names[2]).elements()).toHaveLength(0)
})
