/*
 * Drives the mine page in a browser against the sandbox's server and a faked phone, from both ends
 * of an invitation: taking a friend's code, and sending out one's own. Before each test the world
 * is reset, the album is told to accept pictures, and the mine page is opened. The tests then bend
 * single server answers with `world.fault`, and read from the recorded `saveAlbum` and `shareExt`
 * calls what reached the phone.
 */
import decodeQR from 'qr/decode.js'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { UserModel } from '#business/model/UserModel.ts'
import { localFiles, serviceLocator } from '#platform'
import { host, openPage, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { settings } from '#settings'

const phone = 'com.vendra.common.native_call'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const said = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible()

beforeEach(async () => {
  await world.reset({ all: true })
  host.answer(phone, 'saveAlbum', () => true)
  host.traffic.length = 0
  await openPage('/mine_page/main')
})

test("a friend's code is taken once, and every refusal has its reason", async () => {
  const path = '/api/v1/u/invite/record'
  await button('填写邀请码').click()
  const field = page.getByRole('textbox', { name: '邀请码' })
  // A lone blank counts as empty: the fan is told so, and the empty list of requests shows that
  // nothing was sent.
  await field.fill(' ')
  await button('确认').click()
  await told('邀请码不能为空哦~')
  expect(await world.requests(path)).toEqual([])

  // All three codes go into the same open dialog, since a refusal leaves the field standing. The
  // accepted one has to come last, because it ends in the welcome.
  for (const [code, reason] of [
    ['GW1', '请输入正确的邀请码'],
    ['GW10001', '不能邀请自己哦~'],
    ['GW10023108', '欢迎加入澄悦星港'],
  ]) {
    await field.fill(code)
    await button('确认').click()
    await told(reason)
  }
  await said('欢迎你加入澄悦星港')
  await button('确认').click()

  await button('填写邀请码').click()
  await field.fill(' GW10023108 ')
  // With `times: 1` a fault is used up by one request, so the same field and button meet code 8002
  // first and status 500 next.
  await world.fault(path, { code: 8002, times: 1 })
  await button('确认').click()
  await told('您已经填写过邀请码了~')
  await world.fault(path, { status: 500, times: 1 })
  await button('确认').click()
  await told('服务器开小差了，请稍后重试')
  // The field held the code with a blank on either side; the body carries it without them.
  expect((await world.requests(path)).at(-1)?.body).toBe('invite_code=GW10023108')

  // The friend's own data is shown nowhere.
  await world.fault(path, { data: [1] })
  await button('确认').click()
  await said('欢迎你加入澄悦星港')
})

test('the invitation becomes a picture whose code cameras read, made once for each fan', async () => {
  const saved = '邀请图片已保存到相册'
  const albumCalls = () => host.calls(phone, 'saveAlbum').map(({ args }) => args)
  // Taken before the spy replaces the method. Without it the mock would call itself and not the
  // real writing.
  const write = localFiles.write.bind(localFiles)
  let finishWriting = () => {}
  // Holds back the writing of the picture until `finishWriting` is called, so that the first tap
  // on sharing surely falls into the time of saving.
  const isAsked = new Promise<void>((resolve) => {
    finishWriting = resolve
  })
  const writes = vi.spyOn(localFiles, 'write').mockImplementation(async (path, content) => {
    if (path.endsWith('/invitation.png')) await isAsked
    return write(path, content)
  })
  await button('邀请好友').click()
  await said('【GW10001】')
  await button('发给QQ好友').click()
  await told('邀请图片保存中…')
  finishWriting()
  await said(saved)
  writes.mockRestore()
  expect(albumCalls()).toEqual([['/support/invitation.png']])

  const card = page.getByText('【步骤1】').element().closest('section')!
  const picture = await createImageBitmap(await localFiles.read('/support/invitation.png'))
  const { width, height } = picture
  // The picture has three pixels for each pixel of the card's layout: a card 300 wide would give a
  // picture 900 wide.
  expect([width, height]).toEqual([card.offsetWidth * 3, card.offsetHeight * 3])
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.drawImage(picture, 0, 0)
  const { data } = context.getImageData(0, 0, width, height)
  // The decoder gets the pixels of the whole card, not a cut-out square, so it must find the code
  // among the other drawing as a camera would.
  expect(decodeQR({ width, height, data }, { timeLimit: 5000 })).toBe(settings.appDownloadUrl)

  await button('发给QQ好友').click()
  await vi.waitFor(() =>
    expect(host.calls(phone, 'shareExt').map(({ args }) => args)).toEqual([
      ['QQ', { type: 'image', image_uri: 'file:///support/invitation.png' }],
    ]),
  )
  await button('关闭').click()

  await button('邀请好友').click()
  await said(saved)
  // Nothing about the fan has changed since, so the second opening says "saved" without another
  // call to the album.
  expect(albumCalls()).toHaveLength(1)
  await button('关闭').click()

  const user = serviceLocator.get(UserModel)
  // Only the avatar's address differs, by `?new`, and that is enough for a second picture.
  await world.fault('/api/v1/a/me', {
    data: { ...user.userInfo!.toJson(), avatar: `${user.userAvatar}?new` },
  })
  await user.refreshUserInfo()
  await button('邀请好友').click()
  // The dialog before it may still be on its way out, and say that it is saved.
  await expect.poll(albumCalls).toHaveLength(2)
  await button('关闭').click()

  // Now name and code change, which brings the album's count from 2 to 3.
  await world.fault('/api/v1/a/me', { data: { nickname: '小满早睡' } })
  await user.refreshUserInfo()
  await world.fault('/api/v1/u/invite/me', { data: { invite_code: 'GW2' } })
  await button('邀请好友').click()
  await said('【GW2】')
  await expect.element(page.getByText(/^小满早睡\s+邀请你加入澄悦星港$/).last()).toBeVisible()
  await expect.poll(albumCalls).toHaveLength(3)
})

test('an invitation that the album refuses can be shared, and is offered to it again', async () => {
  await world.fault('/api/v1/u/invite/me', { data: { invite_code: 'GW3' } })
  host.answer(phone, 'saveAlbum', () => false)
  // The album must be asked once for each opening, 1 call after the first and 2 after the second:
  // a refused picture may not count as saved. Sharing works both times all the same.
  for (let opening = 1; opening <= 2; opening++) {
    await button('邀请好友').click()
    // The words of the first time may still stand there.
    await vi.waitFor(() => expect(host.calls(phone, 'saveAlbum')).toHaveLength(opening))
    await said('保存失败')
    await button('发给微信好友').click()
    await vi.waitFor(() => expect(host.calls(phone, 'shareExt')).toHaveLength(opening))
    await button('关闭').click()
  }
})

// One answer succeeds but holds no code, the other is an error; both end in the same words and
// without a dialog.
test.each([{ data: {} }, { code: 5, msg: 'no' }])(
  'there is no invitation without a code: %j',
  async (answer) => {
    await world.fault('/api/v1/u/invite/me', answer)
    await button('邀请好友').click()
    await told('网络好像开小差了，请稍后重试~')
    expect(page.getByText('【步骤1】').query()).toBeNull()
  },
)
