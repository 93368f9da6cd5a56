/*
 * Drives the REST client end to end against the sandbox server and checks both the result a caller
 * gets and the requests that went out. Most of it is about what happens between the two: how
 * answers are read, which time limit ends a silent server, when a GET is asked again, and how a
 * 401 turns into a login. Tests shape the server with faults and holds, or put a mock in place of
 * `host.fetch` where the timing of an answer matters. Each starts logged out in a fresh world, and
 * spies are undone after it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { type LoginDialogOptions, LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { Login, LoginType } from '#login'
import { integer, localFiles, raw, record } from '#platform'
import { host, logIn, startHost, world } from '#sandbox/testing.ts'
import { settings } from '#settings'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { PkgInfo } from '#system/utils/PkgInfo.ts'
import { ReportHelper } from '#tellus'
import { HttpRequest, http } from './HttpRequest.ts'

class Me extends record({ id: integer }) {}

const me = '/api/v1/a/me'
const draw = '/api/v1/a/lottery/draw'
const login = '/login/api/auth/v2/login/device'
/**
 * It is this code in the body that makes a 401 open the dialog; a 401 without it tries a login
 * with the phone.
 */
const needsAccount = { status: 401, body: '{"code":100402}' }

beforeEach(async () => {
  Login.logout()
  await world.reset({ all: true })
})
afterEach(() => vi.restoreAllMocks())

test('without a login a request names the app and the phone, but no token', async () => {
  await http.get('/api/v1/message', Me, { ver: 'mine', page: 2 }, { noLogin: true })
  const [{ headers, query }] = await world.requests('/api/v1/message')
  expect(headers).not.toHaveProperty('authorization')
  // `ver` is given by the caller and overwritten by the public parameters, but keeps its place at
  // the front, as a spread doesn't move a key that exists already.
  expect(query.map(([key]) => key)).toEqual(['ver', 'page', 'aid', 'ch', 'os', 'os_ver'])
  expect(Object.fromEntries(query)).toMatchObject({
    aid: 'com.vendra.quillfern',
    ver: '1.0.0',
    os: 'android',
  })
})

test('a request waits for the login of the last run', async () => {
  let load = () => {}
  const loaded = new Promise<void>((resolve) => {
    load = resolve
  })
  // The request goes out first, the login comes second and `loaded` resolves last. A client that
  // read the token before waiting would send none, get a 401 and ask a second time.
  vi.spyOn(Login, 'loaded', 'get').mockReturnValue(loaded)
  const answer = http.get(me, Me)
  await logIn()
  load()
  expect((await answer).success).toBe(true)
  expect(await world.requests(me)).toHaveLength(1)
})

test('a form leaves a bare key for an empty value and brackets behind a list', async () => {
  await http.post('/api/v1/any', raw, { a: null, b: 'x y', c: [1, 2], d: { e: '&' } })
  const [{ body, headers }] = await world.requests('/api/v1/any')
  // Decoded, this reads a, b=x y, c[]=1, c[]=2, d[e]=&.
  expect(body).toBe('a&b=x+y&c%5B%5D=1&c%5B%5D=2&d%5Be%5D=%26')
  expect(headers['content-type']).toBe('application/x-www-form-urlencoded')
})

// Three ways lead to a failure here. A valid envelope keeps its own code, such as 802. JSON that
// is no envelope, such as a code of 0.5 or a msg that is a number, reports the HTTP status 200
// without success. Text that can't be parsed, or data that `Me` rejects, throws and becomes -1.
// The code may come as a string of digits, but the id may not.
test.for([
  ['{"code":"0","msg":null,"data":null}', { code: 0, success: true, errMsg: null, data: null }],
  ['{"code":802,"msg":"x","data":{"id":5}}', { code: 802, success: false, errMsg: 'x', data: { id: 5 } }],
  ['{"code":802,"msg":""}', { code: 802, success: false, errMsg: '服务器开小差了，请稍后重试' }],
  ['{"code":0,"msg":"ok","data":[]}', { code: -1, success: false, data: null }],
  ['{"code":0,"data":{"id":"5"}}', { code: -1, success: false, data: null }],
  ['{"code":0.5}', { code: 200, success: false }],
  ['{"code":0,"msg":1}', { code: 200, success: false }],
  ['[]', { code: 200, success: false }],
  ['', { code: 200, success: false }],
  ['<html>', { code: -1, success: false }],
] as const)('the answer %s becomes a result', async ([body, result]) => {
  await world.fault('/api/v1/message', { body })
  const answer = await http.get('/api/v1/message', Me)
  expect(answer).toMatchObject(result)
  // Whoever shows a failure to the fan can rely on a text being there.
  expect(answer.success || answer.errMsg).toBeTruthy()
})

// Empty text is read as null, which is no envelope, so the HTTP status stands in for the code.
test('an answer without a body is no success', async () => {
  await world.fault('/api/v1/message', { status: 204 })
  expect(await http.get('/api/v1/message', Me)).toMatchObject({ code: 204, success: false })
})

// The status is checked before the envelope is read, so the 802 in the body doesn't reach the
// caller.
test('another status than 200 hides the code', async () => {
  await world.fault('/api/v1/message', { status: 500, body: '{"code":802}' })
  expect(await http.get('/api/v1/message', Me)).toMatchObject({ code: -1, success: false })
})

test('a server that never answers ends in a result', async () => {
  await world.hold('/api/v1/message')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const answer = http.get('/api/v1/message', Me)
  const file = http.download(`${world.address}/api/v1/message`, 'message')
  // Both requests must have set their timers before the clock jumps. With fake timers `waitFor`
  // itself moves the clock by its interval at each check, so a small one keeps it from running
  // ahead.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(2), { interval: 1 })
  // Just the `headTimeout`, which the request and the download share.
  vi.advanceTimersByTime(25_000)
  vi.useRealTimers()
  expect(await answer).toMatchObject({ code: -1, errMsg: '网络超时，请稍后重试' })
  expect((await file).status).toBe(-1)
})

// The client sends with `no-store`, since a browser may queue a request behind an unanswered one
// of the same address. The wait makes sure that the hold catches the first request; if the second
// hung too, `within` would give null.
test('a request does not wait for an older one that hangs', async () => {
  await logIn()
  await world.hold(me, { times: 1 })
  void http.get(me, Me)
  await vi.waitFor(async () => expect(await world.requests(me)).toHaveLength(1))
  expect(await FutureUtil.within(10_000, http.get(me, Me), null)).toMatchObject({ success: true })
})

test('what was asked for before a deed is asked for once more after it, and no third time', async () => {
  await logIn()
  const fetched = host.fetch.bind(host)
  vi.spyOn(host, 'fetch').mockImplementation(async (url, request) => {
    const answer = await fetched(url, request)
    // The deed ends after the server has answered the GET but before the client sees that answer,
    // so the count of deeds differs from the one noted at the start. The repeated GET meets
    // another deed and is still accepted, because `isRepeated` is set. The POST passes through
    // this mock as well, and the check of the method keeps it from calling itself on and on.
    if (request.method === 'GET') await http.post('/api/v1/any', raw)
    return answer
  })
  expect(await http.get(me, Me)).toMatchObject({ success: true })
  expect(await world.requests(me)).toHaveLength(2)
})

test('an answer that trickles without end is given up', async () => {
  // Taken before the spy is in place, or the mock would call itself.
  const { timeout } = AbortSignal
  // Shortens the limit of 60,000 ms for a whole request to 100 ms. A piece every 10 ms keeps the
  // stream from falling silent, so only that limit can end it.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((ms) => timeout(ms / 600))
  vi.spyOn(host, 'fetch').mockImplementation(async (_url, { signal }) => {
    const start = (body: ReadableStreamDefaultController) => {
      const drops = setInterval(() => body.enqueue(new Uint8Array([32])), 10)
      // A real fetch breaks off its body when the signal aborts; this stream has to do so itself,
      // or the reader would wait for ever.
      signal?.addEventListener('abort', () => {
        clearInterval(drops)
        body.error(signal.reason)
      })
    }
    return new Response(new ReadableStream({ start }))
  })
  expect((await http.get(me, Me)).code).toBe(-1)
})

// Two questions stay open and one is refused; all three go out as empty values. The first request
// waits until the time for an answer is up. The second finds the same promises in `asked`, already
// settled with null, and needs no time at all. That map is keyed by function, so the entries of
// these mocks don't hold up later tests that ask the real ones.
test('only the first request waits for a phone that doesn’t tell of itself', async () => {
  vi.spyOn(ReportHelper, 'getCurrentChannelId').mockReturnValue(new Promise(() => {}))
  vi.spyOn(PkgInfo, 'version').mockReturnValue(new Promise(() => {}))
  vi.spyOn(DeviceInfo, 'deviceModel').mockRejectedValue(new Error('no answer'))
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const first = http.get(me, Me, {}, { noLogin: true })
  await vi.advanceTimersByTimeAsync(2000)
  await first
  const second = http.get(me, Me, {}, { noLogin: true })
  await vi.advanceTimersByTimeAsync(0)
  await second
  const told = { aid: 'com.vendra.quillfern', ver: '', ch: '', os: 'android', os_ver: '' }
  expect(await world.fields(me)).toEqual([told, told])
})

test('the token goes to our own servers alone', async () => {
  await logIn()
  // The same path on another origin: the origin alone decides about the token.
  const elsewhere = 'http://127.0.0.1:9/api/v1/a/me'
  const sent = vi.fn<NonNullable<typeof host.fetch>>(async () => new Response('{"code":0}'))
  host.fetch = sent
  await http.get(me, Me)
  await http.get(elsewhere, Me)
  const tokens = sent.mock.calls.map(([, init]) => new Headers(init.headers).get('authorization'))
  expect(tokens).toEqual([Login.token, null])
  // `restoreAllMocks` doesn't undo a plain assignment to `host.fetch`, so the host is started
  // anew.
  startHost('android')
})

describe('a 401', () => {
  test('logs in with the phone and repeats the request once', async () => {
    await logIn(LoginType.device)
    await world.fault(me, { status: 401, times: 1 })
    // Clears the list of requests so that only those of the call below are counted. The fault
    // stays, or there would be no 401.
    await world.reset()
    expect(await http.get(me, Me)).toMatchObject({ success: true, data: { id: 10001 } })
    const paths = (await world.requests()).map(({ path }) => path)
    expect(paths).toEqual([me, login, me])
  })

  // The repeated request carries `login: null`, so its 401 is an ordinary failure and can't start
  // a second round.
  test('that comes again ends the request', async () => {
    await world.fault(me, { status: 401 })
    expect((await http.get(me, Me)).code).toBe(-1)
    expect((await world.requests()).map(({ path }) => path)).toEqual([me, login, me])
  })

  // The code tells the caller that the login went well but the request was not sent again;
  // repeating it is left to the fan.
  test('sends nothing twice that must not be', async () => {
    const claim = () => http.post('/api/v1/u/task/reward', raw, {}, { noRepeatRequest: true })
    await world.fault('/api/v1/u/task/reward', { status: 401 })
    expect(await claim()).toMatchObject({ code: -41237255, success: false, errMsg: 'login Success' })
    expect(await world.requests('/api/v1/u/task/reward')).toHaveLength(1)
  })

  // With the login held, both requests have their 401. One owns the login and waits for it; the
  // other can't start a second one and ends at once as cancelled, with 60000.
  test('of several at once logs in for the first', async () => {
    const letGo = await world.hold(login)
    const answers = [http.get(me, Me), http.get(me, Me)]
    expect((await Promise.race(answers)).code).toBe(60000)
    await letGo()
    expect((await Promise.all(answers)).map(({ code }) => code).sort()).toEqual([0, 60000])
    expect(await world.requests(login)).toHaveLength(1)
  })

  // A draw is a deed, and the login with the phone puts a guest in place of the account that
  // asked. It is therefore not repeated, and the 401 with its text is the only word the fan gets.
  test('that makes a guest of the fan says that nothing came of a blind box', async () => {
    await logIn()
    await world.fault(draw, { status: 401, times: 1 })
    const answer = await http.post(draw, raw, { method: 1 })
    expect(answer).toMatchObject({ code: 401, errMsg: '登录已失效，请重新登录' })
    expect([Login.currentLoginType, (await world.requests(draw)).length]).toEqual([LoginType.device, 1])
  })

  // Whether there was an account has to be noted before the login with the phone, as afterwards
  // only a guest is left. A guest loses nothing and sees no toast.
  test.for([
    ['whose account is gone reads so', LoginType.qq, 1],
    ['who was a guest reads nothing', LoginType.device, 0],
  ] as const)('to a fan %s', async ([, type, toasts]) => {
    await logIn(type)
    const show = vi.spyOn(KToast, 'show')
    await world.fault(me, { status: 401, times: 1 })
    expect((await http.get(me, Me)).success).toBe(true)
    expect(show.mock.calls).toEqual(Array(toasts).fill(['登录已失效，请重新登录']))
  })

  test('starts no login for a request that says so', async () => {
    expect(await http.get(me, Me, {}, { noLogin: true })).toMatchObject({
      code: 60000,
      errMsg: 'login canceled',
    })
    expect(await world.requests(login)).toHaveLength(0)
  })

  // A login that fails counts as one that was closed, so the caller gets 60000 and not the -1 of a
  // failed request.
  test('ends with the login that fails', async () => {
    await world.fault(login, { status: 500 })
    expect((await http.get(me, Me)).code).toBe(60000)
  })

  test('to a request from before the login does not undo that login', async () => {
    await world.fault(me, { status: 401, times: 1 })
    const { fetch } = host
    vi.spyOn(host, 'fetch').mockImplementation(async (url, init) => {
      const refusal = await fetch.call(host, url, init)
      // Holds the 401 back until the other login is complete. Its token then differs from the one
      // the request went out with, and the client repeats the request without a login of its own.
      // `loggedIn` is declared further down, but is read only after an answer, when it has long
      // been set.
      if (refusal.status === 401) await loggedIn
      return refusal
    })
    const answer = http.get(me, Me)
    const loggedIn = logIn()
    expect((await answer).success).toBe(true)
    expect([Login.currentLoginType, (await world.requests(login)).length]).toEqual([LoginType.qq, 0])
  })

  // The body is parsed before the status is looked at, so this 401 throws and leads to no login.
  test('that is no JSON is an ordinary failure', async () => {
    await world.fault(me, { status: 401, body: 'Unauthorized' })
    expect((await http.get(me, Me)).code).toBe(-1)
  })

  // Records the options in place of a dialog, and each test closes it by calling `onClose`. The
  // function is assigned and not spied on, so it has to be put back by hand.
  describe('asks with the dialog', () => {
    const opened: LoginDialogOptions[] = []
    const original = LoginHelper.openLoginDialog
    beforeEach(() => {
      opened.length = 0
      LoginHelper.openLoginDialog = (options) => void opened.push(options)
    })
    afterEach(() => {
      LoginHelper.openLoginDialog = original
    })
    const dialog = async () => {
      await vi.waitFor(() => expect(opened).toHaveLength(1))
      return opened[0]
    }

    test('when the server wants an account', async () => {
      await world.fault(me, needsAccount)
      const answer = http.get(me, Me, {}, { title: '登录领取能量', noRepeatRequest: true })
      const { title, cancelable, source, onClose } = await dialog()
      expect({ title, cancelable, source }).toEqual({ title: '登录领取能量', cancelable: true, source: 13 })
      // While one dialog is open a second request can't open another, and ends as cancelled.
      expect((await http.get(me, Me)).code).toBe(60000)
      onClose(true)
      expect((await answer).code).toBe(-41237255)
    })

    test('also when the phone has logged in meanwhile', async () => {
      const letGo = await world.hold(me, needsAccount)
      const answer = http.get(me, Me)
      await vi.waitFor(async () => expect(await world.requests(me)).toHaveLength(1))
      // The phone's login gives a new token but no account. For a plain 401 that would be enough
      // to repeat the request; here the server asked for an account, so the dialog opens all the
      // same.
      await logIn(LoginType.device)
      await letGo()
      ;(await dialog()).onClose(false)
      expect((await answer).code).toBe(60000)
    })

    test('and takes its closing for an answer', async () => {
      await world.fault(me, needsAccount)
      const answer = http.get(me, Me)
      ;(await dialog()).onClose(false)
      expect((await answer).code).toBe(60000)
    })

    // A deed is repeated only if `isStillHere` takes whoever is logged in now for the one who
    // asked. From qq to weChat it doesn't: the draw stays at one request and ends with 60000. The
    // same account, or a guest who logs in, counts as the same fan, and the draw goes out a second
    // time.
    test.for([
      ['another account does not pay for it', LoginType.qq, LoginType.weChat, { sent: 1, code: 60000 }],
      ['the same account does', LoginType.qq, LoginType.qq, { sent: 2, code: 0 }],
      ['a guest gets what they tapped', LoginType.device, LoginType.qq, { sent: 2, code: 0 }],
    ] as const)('for a blind box: %s', async ([, asker, payer, outcome]) => {
      await logIn(asker)
      await world.fault(draw, { ...needsAccount, times: 1 })
      const answer = http.post(draw, raw, { method: 1 })
      const { onClose } = await dialog()
      await logIn(payer)
      onClose(true)
      const { code } = await answer
      expect({ sent: (await world.requests(draw)).length, code }).toEqual(outcome)
    })

    test('when the phone alone is refused, and that one only a login closes', async () => {
      // The refusal reaches the listener as `unsafe`, the one state that leads on to a dialog.
      // That dialog can't be cancelled and is opened without a source, hence the null below.
      await world.fault(login, { code: 100500 })
      await world.fault(me, { status: 401, times: 1 })
      const answer = http.get(me, Me)
      const { cancelable, source, onClose } = await dialog()
      expect({ cancelable, source }).toEqual({ cancelable: false, source: null })
      await logIn()
      onClose(true)
      expect((await answer).success).toBe(true)
    })
  })
})

test('feedback goes out as a form with files and never asks for a login', async () => {
  const form = new FormData()
  form.append('content', '很好')
  form.append('image_0', new File(['picture'], 'a.jpg'))
  await world.fault('/feedback/report', { status: 401 })
  const answer = await HttpRequest.getInstance().postWithMultiPart(
    `${settings.feedbackHost}/report`,
    raw,
    form,
  )
  expect(answer.code).toBe(-1)
  const [{ headers, body }] = await world.requests('/feedback/report')
  // The client sets no content type for a form with files, because only the browser knows the
  // boundary it puts between the parts.
  expect(headers['content-type']).toMatch(/^multipart\/form-data; boundary=/)
  expect(body).toContain('filename="a.jpg"')
})

// The folders of the path don't exist beforehand. A missing file and a web page sent with status
// 200 both give -1, and neither leaves anything at the second path.
test('a download is there whole or not at all', async () => {
  const media = `${location.origin}/~sandbox/media/lanlan-avatar.webp`
  const path = `${await localFiles.directory('support')}/new/folder/avatar.webp`
  expect((await http.download(media, path)).status).toBe(200)
  expect((await localFiles.read(path)).size).toBe((await (await fetch(media)).blob()).size)
  expect((await http.download(`${media}.missing`, `${path}.2`)).status).toBe(-1)
  await world.fault('/files/voice', { body: '<html>维护中', type: 'text/html; charset=utf-8' })
  expect((await http.download(`${world.address}/files/voice`, `${path}.2`)).status).toBe(-1)
  expect(await localFiles.stat(`${path}.2`)).toBeNull()
})
