import { beforeEach, expect, test, vi } from 'vitest'
import { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { TopicApi } from './TopicApi.ts'

const phone = '13800000000'
const answer = (data: unknown) => ({ data, times: 1 })
const feed = async () => (await TopicApi.getTopicsMainList(1)).data ?? []

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await world.reset({ all: true })
  await logIn()
})

test('the square pages to its end, newest or most liked first', async () => {
  const pages = await Promise.all([1, 2, 3, 4, 5].map((page) => TopicApi.getTopicsMainList(page)))
  const posts = pages.flatMap(({ data }) => data ?? [])
  expect(pages[4].data).toEqual([])
  expect(new Set(posts.map(({ id }) => id)).size).toBe(37)
  const times = posts.map(({ createAt }) => createAt ?? 0)
  expect(times).toEqual(times.toSorted((one, other) => other - one))
  expect((await TopicApi.getTopicsMainList(1, { tag: 'hot' })).data?.[0].thumbNum).toBe(9999)
})

test('one post that can’t be read costs only itself, and no list is an empty square', async () => {
  const path = '/api/v1/a/post/list'
  await world.fault(path, answer({ posts: [{ id: 1 }, { id: 2, user: {} }] }))
  expect((await feed()).map(({ id, files, topics }) => [id, files, topics])).toEqual([[2, [], []]])
  await world.fault(path, answer({ posts: 'none' }))
  expect(await TopicApi.getTopicsMainList(1)).toMatchObject({ success: true, data: [] })
  await world.fault('/api/v1/u/post/user_list', answer({ posts: 'none' }))
  expect(await TopicApi.getUserPostList(1)).toMatchObject({ success: false, code: -1 })
})

test('a like counts until it is taken back', async () => {
  const [{ id, thumbNum }] = await feed()
  const before = thumbNum ?? 0
  expect((await TopicApi.postThumb(id ?? 0, '1')).data?.num).toBe(before + 1)
  expect((await feed())[0].isGiveThumb).toBe(1)
  expect((await TopicApi.postThumb(id ?? 0, '2')).data?.num).toBe(before)
})

test('only who has bound a phone number writes, and only the owner deletes', async () => {
  const [post] = await feed()
  const postId = post.id ?? 0
  const comment = () => TopicApi.sendCommnetByPost(postId, '晚安')
  expect((await comment()).code).toBe(602)
  expect((await TopicApi.requestCert(phone, '000000')).code).toBe(100500)
  expect((await TopicApi.requestCert(phone, '246810')).success).toBe(true)
  expect((await comment()).success).toBe(true)
  const [{ body }] = await world.requests('/api/v1/u/post/comment_publish')
  expect([...new URLSearchParams(body).keys()]).toEqual(['post_id', 'content'])

  const [mine, theirs] = (await TopicApi.getCommentByPost(postId, 'new')).data ?? []
  const reply = { parentId: theirs.id ?? 0, replyUserId: 0 }
  expect((await TopicApi.sendCommnetByPost(postId, '晚安呀', reply)).success).toBe(true)
  const replies = (await TopicApi.getCommentByPost(postId, 'new', { parentId: theirs.id ?? 0 })).data
  expect(replies?.[0].content).toBe('晚安呀')

  expect((await TopicApi.userPostCommentDel(postId, theirs.id ?? 0)).success).toBe(false)
  expect((await TopicApi.userPostCommentDel(postId, mine.id ?? 0)).success).toBe(true)
  expect((await TopicApi.userPostDel(postId)).success).toBe(false)

  expect((await TopicApi.sendPost('101,102', '内容违规', '1', '')).errMsg).toBe('内容含有违规词')
  expect((await TopicApi.sendPost('101,102', '晚安', '1', 'fans/a.png,fans/b.png')).success).toBe(true)
  const [own] = (await TopicApi.getUserPostList(10001)).data ?? []
  expect(own).toMatchObject({ status: 0, topics: [{ id: 101 }, { id: 102 }], user: { id: 10001 } })
  expect(own.files.map(({ filePath }) => filePath?.replace(/.*\/objects/, ''))).toEqual([
    '/fans/a.png',
    '/fans/b.png',
  ])
  expect((await TopicApi.userPostDel(own.id ?? 0)).success).toBe(true)
})

test.each([
  ['13800000001', 100001],
  ['13800000603', 603],
])('a code for %s is refused with %i', async (mobile, code) => {
  expect((await TopicApi.requestAuthCode(mobile)).code).toBe(code)
})

test('a second code waits for a minute', async () => {
  expect((await TopicApi.requestAuthCode(phone)).data).toBe(60)
  expect((await TopicApi.requestAuthCode(phone)).code).toBe(700)
})

test('an account finds 13 likes and 12 comments of every kind', async () => {
  const received = async (request: typeof TopicApi.getMessageFavour) => {
    const pages = await Promise.all([1, 2, 3].map((page) => request(page)))
    return pages.flatMap(({ data }) => data ?? [])
  }
  const kinds = (list: MsgCommentBean[]) =>
    new Set(
      list.map(({ comment, parentComment }) => [comment && 'comment', parentComment && 'parent'].join()),
    )
  const likes = await received(TopicApi.getMessageFavour)
  const comments = await received(TopicApi.getMessageComment)
  expect([likes.length, comments.length]).toEqual([13, 12])
  expect(kinds(likes)).toEqual(new Set([',', 'comment,', 'comment,parent']))
  expect(kinds(comments)).toEqual(new Set([',', 'comment,', 'comment,parent']))
  expect(MsgCommentBean.fromJson({ post: { user: {} }, user: {} }).text).toBe('null')
})
