import { beforeEach, expect, test } from 'vitest'
import { localFiles } from '#platform'
import { host, logIn, startHost, world } from '#sandbox/testing.ts'
import { TopicApi } from '../community/TopicApi.ts'
import { FeedBackApi } from '../mine/FeedBackApi.ts'
import { IOSApi } from '../splash/IOSApi.ts'
import { UserRequest } from './UserRequest.ts'

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
})

test('a fan reads and changes the own profile', async () => {
  expect((await UserRequest.userInfo()).data).toMatchObject({
    id: 10001,
    avatarReview: 0,
    balanceInfo: [{ type: 'energy', balance: 1280 }, { type: 'coin' }],
  })
  expect((await TopicApi.requestChangeName('谷雨')).success).toBe(true)
  expect((await TopicApi.requestChangeName('<b>')).code).toBe(122000)
  expect((await TopicApi.requestChangeAvatar('fans/a.jpg')).success).toBe(true)
  expect((await TopicApi.requestChangeAvatar('fans/b.jpg')).code).toBe(124000)
  expect((await UserRequest.userInfo()).data).toMatchObject({ nickname: '谷雨', avatarReview: 10 })
})

test('an upload is prepared for posts and for avatars', async () => {
  const post = await TopicApi.uploadPre('a.jpg,b.jpg')
  expect(post.data?.filePath).toHaveLength(2)
  const avatar = await TopicApi.uploadPre('me.jpg', { api: '/api/v1/u/user/avatar/upload_pre' })
  expect(avatar.data).toMatchObject({ tmpSecretId: 'sandbox-id', expiredTime: expect.any(Number) })
})

test('only an answer of the server begins or ends the review mode', async () => {
  const states = []
  for (const body of [
    '',
    '{"code":0,"data":{"audit_status":1}}',
    '{"code":0,"data":{"audit_status":"0"}}',
    '{"code":0,"data":null}',
  ]) {
    await world.clearFaults()
    await world.fault('/api/v1/message', { body })
    await IOSApi.getVersionState()
    states.push(IOSApi.isReviewState)
  }
  expect(states).toEqual([false, true, true, false])
  await world.clearFaults()
  expect((await IOSApi.getVersionState()).data).toMatchObject({ auditStatus: 0, ver: '1.0.0' })
  expect(IOSApi.isReviewState).toBe(false)
})

test('feedback also goes out from a phone that doesn’t tell of itself', async () => {
  host.deviceInformation = () => Promise.reject(new Error('no answer'))
  host.packageInformation = () => new Promise(() => {})
  expect((await FeedBackApi.feedBack('很好', ''))?.success).toBe(true)
  startHost('android')
})

test('feedback names the phone and numbers its pictures', async () => {
  const path = `${await localFiles.directory('temporary')}/shot.jpg`
  await localFiles.write(path, 'picture')
  expect((await FeedBackApi.feedBack('很好', 'QQ 1', { pics: [null, path] }))?.success).toBe(true)
  expect((await FeedBackApi.feedBack('没有图', ''))?.success).toBe(true)
  expect(await FeedBackApi.feedBack('丢了图', '', { pics: ['/tmp/gone.jpg'] })).toMatchObject({ code: -1 })

  const sent = await world.requests('/feedback/report')
  const names = sent.map(({ body }) => [...body.matchAll(/ name="(\w+)"/g)].map(([, name]) => name).join(' '))
  const fields = 'app_id chanel model sysversion uuid version contact content'
  expect(names).toEqual([`${fields} haveimage image_num image_0`, fields])
  expect(sent[0].body).toContain('filename="shot.jpg"')
})
