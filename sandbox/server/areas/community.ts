/*
 * Answers requests about posts, comments, likes and notices, and binds phone numbers. The routes
 * for posts get the world's one Square through squareOf, which enters the fan first, and then
 * shape its records for the fan who asks, since likes differ from fan to fan. Publishing and
 * commenting also need a bound number, which sms_cert stores in the fan's own state; reading,
 * liking and deleting do not.
 */
import type { Context } from 'hono'
import { addressOf, formOf, ok, pageOf, refuse } from '../answer.ts'
import type { PostFile } from '../catalog/postFiles.ts'
import { now } from '../catalog/time.ts'
import { type Topic, topics } from '../catalog/topics.ts'
import {
  type Comment,
  isLikedBy,
  likesOf,
  type Notice,
  type Post,
  Square,
  statusOf,
  type Writer,
} from '../Square.ts'
import type { Area, Fan, World } from '../World.ts'

const newSquare = () => new Square()
const newBigSquare = () => new Square(500)
/**
 * bound stays null until sms_cert stores a number. With codeSentAt 0 the first code needs no wait.
 */
const newPhone = (): { bound: string | null; codeSentAt: number } => ({ bound: null, codeSentAt: 0 })
const secondsPerCode = 60

/** The square as this fan finds it. */
function squareOf(world: World, fan: Fan): Square {
  // The square belongs to the world, not to the fan, so what one fan publishes reaches the others.
  const square = world.state(world.name.startsWith('bench') ? newBigSquare : newSquare)
  square.enter(fan)
  return square
}

/**
 * Not every Writer has an identity, so an empty one is sent in its place. commentJson reads
 * user_identity from here to get the same fallback.
 */
const userJson = (user: Writer) => ({
  avatar: user.avatar,
  id: user.id,
  identity: 'identity' in user ? user.identity : '',
  is_real_name: false,
  nickname: user.nickname,
})

/**
 * Views are derived from heat, not counted: a heat of 100 is sent as 700.
 */
const topicJson = ({ id, title, desc, heat, tag, files }: Topic) => ({
  id,
  title,
  desc,
  heat_num: heat,
  browse_num: heat * 7,
  tag,
  files,
})

/**
 * comment_num leaves out replies, withdrawn comments and those dated later than now. Of four
 * comments, one a reply, one withdrawn and one still to come, it counts 1.
 */
const postJson = (post: Post, fan: Fan) => ({
  id: post.id,
  post: post.text,
  files: post.files,
  create_at: post.at,
  user: userJson(post.by),
  topics: post.topics.map(({ id, title }) => ({ id, title })),
  comment_num: post.talk.filter((each) => !each.under && !each.withdrawn && each.at <= now()).length,
  forward_num: 0,
  thumb_num: likesOf(post),
  is_give_thumb: isLikedBy(post, fan) ? 1 : 0,
  status: statusOf(post),
})

/**
 * Replies are matched to their comment by object identity, so under has to hold the very object
 * and not a copy. A parent_id of 0 marks a comment that stands directly under the post.
 */
const commentJson = (comment: Comment, fan: Fan) => ({
  id: comment.id,
  post_id: comment.post.id,
  content: comment.text,
  create_at: comment.at,
  parent_id: comment.under?.id ?? 0,
  reply_num: comment.post.talk.filter((each) => each.under === comment && !each.withdrawn && each.at <= now())
    .length,
  reply_user_id: comment.to?.by.id ?? 0,
  reply_user_name: comment.to?.by.nickname ?? '',
  status: 50,
  thumb_num: likesOf(comment),
  is_give_thumb: isLikedBy(comment, fan) ? 1 : 0,
  user_id: comment.by.id,
  user_name: comment.by.nickname,
  user_avatar: comment.by.avatar,
  user_identity: userJson(comment.by).identity,
})

/**
 * comment and answered can be missing; the && then passes the missing value on instead of calling
 * commentJson with it.
 */
const noticeJson = ({ by, at, post, comment, answered }: Notice, fan: Fan) => ({
  comment: comment && commentJson(comment, fan),
  parent_comment: answered && commentJson(answered, fan),
  post: postJson(post, fan),
  text: comment?.text ?? '',
  user: userJson(by),
  create_at: at,
})

/** Posts, what fans say and like there, and the phone number that the server wants before anybody writes. */
export const community: Area = (server, world) => {
  const gone = (c: Context) => refuse(c, 100002, '这条内容已经不在了')
  const needsPhone = (c: Context) => refuse(c, 602, '请先绑定手机号')
  const isBound = (fan: Fan) => fan.state(newPhone).bound !== null
  const isRude = (text: string) => text.includes('违规')

  server.get('/api/v1/a/post/list', (c) => {
    const fan = world.fan(c)
    const posts = squareOf(world, fan).posts(c.req.query('tag') ?? 'new')
    return ok(c, { posts: pageOf(c, posts).map((each) => postJson(each, fan)) })
  })

  server.get('/api/v1/a/post/hot_topics', (c) => ok(c, { topics: topics.map(topicJson) }))

  server.get('/api/v1/a/post/topic', (c) => {
    const fan = world.fan(c)
    const topic = topics.find(({ id }) => String(id) === c.req.query('topic_id'))
    if (!topic) return refuse(c, 100002, '没有找到这个话题')
    const posts = squareOf(world, fan).posts(c.req.query('tag') ?? 'new', topic.id)
    // The whole topic is converted before paging, because the three sums cover all its posts and
    // not just the page sent.
    const all = posts.map((each) => postJson(each, fan))
    const sum = (key: 'thumb_num' | 'comment_num') => all.reduce((total, each) => total + each[key], 0)
    return ok(c, {
      ...topicJson(topic),
      posts: pageOf(c, all),
      sum_post: all.length,
      sum_thumb: sum('thumb_num'),
      sum_comment: sum('comment_num'),
    })
  })

  server.get('/api/v1/a/post/detail', (c) => {
    const fan = world.fan(c)
    const post = squareOf(world, fan).post(Number(c.req.query('post_id')))
    // A post whose status isn't 50 is shown to its writer alone; others get the same answer as for
    // a post that doesn't exist.
    const isVisible = post && (statusOf(post) === 50 || post.by === fan)
    return isVisible ? ok(c, postJson(post, fan)) : gone(c)
  })

  server.get('/api/v1/a/post/comments', (c) => {
    const fan = world.fan(c)
    const { post_id, parent_id = '0', tag = 'new' } = c.req.query()
    const square = squareOf(world, fan)
    const post = square.post(Number(post_id))
    if (!post) return gone(c)
    const comments = square.comments(post, Number(parent_id), tag)
    return ok(
      c,
      pageOf(c, comments).map((each) => commentJson(each, fan)),
    )
  })

  server.get('/api/v1/u/post/user_list', (c) => {
    const fan = world.fan(c)
    const id = Number(c.req.query('query_user_id'))
    // Fans see their own posts in every status, but only those with status 50 of somebody else.
    const posts = squareOf(world, fan)
      .postsBy(id)
      .filter((post) => id === fan.id || statusOf(post) === 50)
    return ok(c, { posts: pageOf(c, posts).map((each) => postJson(each, fan)) })
  })

  server.get('/api/v1/u/post/message/thumb', (c) => {
    const fan = world.fan(c)
    const likes = squareOf(world, fan).likesFor(fan)
    return ok(
      c,
      pageOf(c, likes).map((each) => noticeJson(each, fan)),
    )
  })

  server.get('/api/v1/u/post/message/comment', (c) => {
    const fan = world.fan(c)
    const comments = squareOf(world, fan).commentsFor(fan)
    return ok(
      c,
      pageOf(c, comments).map((each) => noticeJson(each, fan)),
    )
  })

  // Serves posts and comments alike. The fan's earlier like is taken out first, so liking twice
  // leaves one entry with the newer time, and an action other than "1" just withdraws the like.
  // The answer carries the count after the change.
  const like = (c: Context, thing: Post | Comment | null, action: string) => {
    if (!thing) return gone(c)
    const fan = world.fan(c)
    thing.likedBy = thing.likedBy.filter(({ by }) => by !== fan)
    if (action === '1') thing.likedBy.push({ by: fan, at: now() })
    return ok(c, { num: likesOf(thing) })
  }
  server.post('/api/v1/u/post/give_thumb', async (c) => {
    const { post_id, action } = await formOf(c)
    return like(c, squareOf(world, world.fan(c)).post(Number(post_id)), action)
  })
  server.post('/api/v1/u/post/comment/give_thumb', async (c) => {
    const { comment_id, action } = await formOf(c)
    return like(c, squareOf(world, world.fan(c)).comment(Number(comment_id)), action)
  })

  server.post('/api/v1/u/post/publish', async (c) => {
    const fan = world.fan(c)
    const { topic_id = '', text = '', file_path = '' } = await formOf(c)
    // The number is checked before the text, so a fan without one gets 602 whatever the text says.
    if (!isBound(fan)) return needsPhone(c)
    if (isRude(text)) return refuse(c, 100010, '内容含有违规词')
    if (text.trim() === '') return refuse(c, 100001, '内容不能为空')
    // file_path holds paths separated by commas. filter(Boolean) drops the empty entry that
    // splitting an empty string yields, so a post without pictures gets an empty list. One leading
    // slash is cut, so "/a.jpg" and "a.jpg" both lead to /objects/a.jpg, and the ids count from 1.
    const files = file_path
      .split(',')
      .filter(Boolean)
      .map((path, index): PostFile => {
        const address = addressOf(c, world, `/objects/${path.replace(/^\//, '')}`)
        return { id: index + 1, file_path: address, process_path: '', cover_path: '', type: 1 }
      })
    // An id that matches no topic becomes an empty list, which flatMap drops, so unknown topics
    // don't stop a post from being published.
    const chosen = topic_id.split(',').flatMap((id) => topics.find((topic) => String(topic.id) === id) ?? [])
    return ok(c, { id: squareOf(world, fan).publish(fan, text, chosen, files).id })
  })

  server.post('/api/v1/u/post/comment_publish', async (c) => {
    const fan = world.fan(c)
    const { post_id, content = '', parent_id = '0', reply_user_id = '0' } = await formOf(c)
    const square = squareOf(world, fan)
    const post = square.post(Number(post_id))
    const under = square.comment(Number(parent_id))
    // A parent_id of "0" asks for a comment directly under the post. Any other value must find a
    // comment that hasn't been withdrawn, or the reply is refused as gone.
    if (!post || (parent_id !== '0' && (!under || under.withdrawn))) return gone(c)
    if (!isBound(fan)) return needsPhone(c)
    if (isRude(content)) return refuse(c, 100010, '内容含有违规词')
    // The phone names a user, not a comment, so the reply goes to the last comment in talk by that
    // user under the same parent, or to none. At the top level, under && to discards whatever this
    // search finds.
    const to =
      post.talk.findLast((each) => each.under === under && String(each.by.id) === reply_user_id) ?? null
    return ok(c, { id: square.answer(post, fan, content, under, under && to).id })
  })

  server.post('/api/v1/u/post/del', async (c) => {
    const fan = world.fan(c)
    const square = squareOf(world, fan)
    const post = square.post(Number((await formOf(c)).post_id))
    if (!post) return gone(c)
    if (post.by !== fan) return refuse(c, 100403, '只能删除自己的帖子')
    square.remove(post)
    return ok(c)
  })

  server.post('/api/v1/u/post/comment/del', async (c) => {
    const fan = world.fan(c)
    const square = squareOf(world, fan)
    const comment = square.comment(Number((await formOf(c)).comment_id))
    if (!comment || comment.withdrawn) return gone(c)
    // Two fans may remove a comment: the one who wrote it and the one whose post it stands under.
    // A post can be deleted by its writer alone.
    if (comment.by !== fan && comment.post.by !== fan) return refuse(c, 100403, '只能删除自己的评论')
    square.withdraw(comment)
    return ok(c)
  })

  server.post('/api/v1/u/user/mobile/sms_send', async (c) => {
    const { mobile = '' } = await formOf(c)
    const phone = world.fan(c).state(newPhone)
    // A number has eleven digits, a 1 and then 2 to 9 in front. The endings 001 and 603 bring
    // about refusals on purpose, and both come before codeSentAt is touched, so they start no
    // wait.
    if (!/^1[2-9]\d{9}$/.test(mobile) || mobile.endsWith('001')) return refuse(c, 100001, '手机号不正确')
    if (mobile.endsWith('603')) return refuse(c, 603, '今日次数已达上限')
    // After a code at 1000, a request at 1059 is refused and one at 1060 goes through. Refused
    // requests leave codeSentAt alone and so don't lengthen the wait.
    if (now() - phone.codeSentAt < secondsPerCode) return refuse(c, 700, '请勿频繁操作')
    phone.codeSentAt = now()
    const answer = ok(c, secondsPerCode)
    // The message travels in a header of the answer. Header values can't hold Chinese characters,
    // so it is percent-encoded and the reader has to decode it.
    answer.headers.set('x-text-message', encodeURIComponent('【澄悦星港】验证码 246810'))
    return answer
  })

  /** Every code of six digits will do, but for "000000". */
  server.post('/api/v1/u/user/mobile/sms_cert', async (c) => {
    const { mobile = '', code = '' } = await formOf(c)
    if (!/^1[2-9]\d{9}$/.test(mobile)) return refuse(c, 100001, '手机号不正确')
    if (!/^\d{6}$/.test(code) || code === '000000') return refuse(c, 100500, '验证码错误')
    // From here on isBound holds for this fan. Another number confirmed later replaces this one.
    world.fan(c).state(newPhone).bound = mobile
    return ok(c)
  })
}
