import { chance } from './catalog/chance.ts'
import { fans, type Member, memberOf } from './catalog/fans.ts'
import { isNewcomer } from './catalog/newcomer.ts'
import { echoes, ownPosts, ownTalk, receivedLikes, underOwnPost } from './catalog/newMember.ts'
import { filesOf, type PostFile } from './catalog/postFiles.ts'
import { type PostRow, posts as rows } from './catalog/posts.ts'
import { lastAt, now } from './catalog/time.ts'
import { type Topic, topicOf } from './catalog/topics.ts'
import type { Fan } from './World.ts'

/** An account, or one of the harbour's own people. */
export type Writer = Fan | Member

interface Liked {
  /** The likes that nobody asks after. */
  likes: number
  likedBy: { by: Writer; at: number }[]
}

export interface Post extends Liked {
  id: number
  by: Writer
  text: string
  topics: Topic[]
  files: PostFile[]
  at: number
  /** Null while the clock decides. */
  review: number | null
  talk: Comment[]
}

export interface Comment extends Liked {
  id: number
  post: Post
  by: Writer
  text: string
  at: number
  /** The comment on the post that this one stands under. */
  under: Comment | null
  /** Whom it answers there. */
  to: Comment | null
  withdrawn: boolean
}

/** A like or a comment that somebody received. */
export interface Notice {
  by: Writer
  at: number
  post: Post
  comment: Comment | null
  answered: Comment | null
}

const secondsOfReview = 60
const secondsToEcho = 20
const seconds = { s: 1, m: 60, h: 3600, d: 86_400 }

/** "50m" ago, or when the clocks last showed "21:40". */
function moment(text: string): number {
  const [, count, unit] = text.match(/^(\d+)([smhd])$/) ?? []
  if (unit) return now() - Number(count) * seconds[unit as keyof typeof seconds]
  return lastAt(text, 0)
}

const isThere = ({ at }: { at: number }) => at <= now()
const newestFirst = (one: { at: number }, other: { at: number }) => other.at - one.at

export const statusOf = ({ review, at }: Post) => review ?? (now() - at < secondsOfReview ? 0 : 50)
export const likesOf = ({ likes, likedBy }: Liked) => likes + likedBy.filter(isThere).length
export const isLikedBy = ({ likedBy }: Liked, fan: Fan) => likedBy.some(({ by }) => by === fan)

/** The community of one world. What lies in the future has not happened yet: nobody is shown it. */
export class Square {
  #posts: Post[] = []
  #lastId = 5000
  readonly #known = new Set<Fan>()

  /** Some want more posts than there are stories to tell. */
  constructor(count = rows.length) {
    for (let index = 0; index < count; index++) {
      const post = this.#addRow(rows[index % rows.length])
      const round = Math.floor(index / rows.length)
      post.at -= round * 500 * seconds.d
    }
  }

  /** An account comes with a past of its own. */
  enter(fan: Fan): void {
    if (this.#known.has(fan) || !fan.isAccount) return
    this.#known.add(fan)
    if (!isNewcomer(fan)) this.#giveAPast(fan)
  }

  /** What everybody sees. */
  posts(order: string, topicId: number | null = null): Post[] {
    const all = this.#posts.filter((post) => isThere(post) && statusOf(post) === 50)
    const asked = topicId === null ? all : all.filter(({ topics }) => topics.some(({ id }) => id === topicId))
    return inOrder(asked, order)
  }

  postsBy(id: number): Post[] {
    return this.#posts.filter(({ by }) => by.id === id).sort(newestFirst)
  }

  post(id: number): Post | null {
    return this.#posts.find((post) => post.id === id) ?? null
  }

  comment(id: number): Comment | null {
    return this.#posts.flatMap(({ talk }) => talk).find((comment) => comment.id === id) ?? null
  }

  comments(post: Post, underId: number, order: string): Comment[] {
    return inOrder(
      post.talk.filter((each) => isThere(each) && !each.withdrawn && (each.under?.id ?? 0) === underId),
      order,
    )
  }

  publish(by: Fan, text: string, topics: Topic[], files: PostFile[]): Post {
    const post = this.#addPost({ by, text, topics, files, at: now() })
    if (text.includes('不通过')) post.review = 20
    this.#echo(post, () => this.say(post, memberOf(someone(post.id)), echoOf(post.id)))
    return post
  }

  /** A fan's own words soon bring a like and an answer. */
  answer(post: Post, by: Fan, text: string, under: Comment | null, to: Comment | null): Comment {
    const comment = this.say(post, by, text, { under, to })
    const head = under ?? comment
    const echo = () =>
      this.say(post, memberOf(someone(comment.id)), echoOf(comment.id), { under: head, to: comment })
    this.#echo(comment, echo)
    return comment
  }

  say(
    post: Post,
    by: Writer,
    text: string,
    { under = null, to = null, at = now(), likes = 0 }: Partial<Comment> = {},
  ): Comment {
    const id = ++this.#lastId
    const comment = { id, post, by, text, at, under, to, likes, likedBy: [], withdrawn: false }
    post.talk.push(comment)
    return comment
  }

  remove(post: Post): void {
    this.#posts = this.#posts.filter((each) => each !== post)
  }

  /** Takes the answers with it. Whoever heard of it keeps the notice. */
  withdraw(comment: Comment): void {
    for (const each of comment.post.talk)
      if (each === comment || each.under === comment) each.withdrawn = true
  }

  commentsFor(fan: Fan): Notice[] {
    const receiver = ({ to, under, post }: Comment) => (to ?? under ?? post).by
    return this.#posts
      .flatMap(({ talk }) => talk)
      .filter((comment) => isThere(comment) && comment.by !== fan && receiver(comment) === fan)
      .map((comment) => ({
        by: comment.by,
        at: comment.at,
        post: comment.post,
        comment: comment.withdrawn ? null : comment,
        answered: comment.to ?? comment.under,
      }))
      .sort(newestFirst)
  }

  likesFor(fan: Fan): Notice[] {
    const likes = (post: Post, thing: Liked, comment: Comment | null) =>
      thing.likedBy
        .filter((like) => isThere(like) && like.by !== fan)
        .map((like) => ({ ...like, post, comment, answered: comment && (comment.to ?? comment.under) }))
    return this.#posts
      .flatMap((post) => [
        ...(post.by === fan ? likes(post, post, null) : []),
        ...post.talk.flatMap((comment) =>
          comment.by === fan && !comment.withdrawn ? likes(post, comment, comment) : [],
        ),
      ])
      .sort(newestFirst)
  }

  #addRow({ by, at, text, topics = [], files = [], likes, talk = [] }: PostRow, writer?: Writer): Post {
    const post = this.#addPost({
      by: writer ?? memberOf(by),
      text,
      topics: topics.map(topicOf),
      files: filesOf(files),
      at: moment(at),
      likes,
      review: 50,
    })
    for (const [index, { answers = [], ...said }] of talk.entries()) {
      const head = this.say(post, memberOf(said.by), said.text, {
        likes: said.likes,
        at: between(post.at, index, talk.length),
      })
      for (const [place, { by, text, to, likes }] of answers.entries()) {
        this.say(post, memberOf(by), text, {
          under: head,
          to: post.talk.findLast((each) => each.under === head && each.by.nickname === to) ?? null,
          likes,
          at: between(head.at, place, answers.length),
        })
      }
    }
    return post
  }

  #addPost(values: Pick<Post, 'by' | 'text' | 'topics' | 'files' | 'at'> & Partial<Post>): Post {
    const post = { likes: 0, review: null, ...values, id: ++this.#lastId, likedBy: [], talk: [] }
    this.#posts.push(post)
    return post
  }

  #echo(thing: Liked & { id: number }, answer: () => Comment): void {
    const at = now() + secondsToEcho
    thing.likedBy.push({ by: memberOf(someone(thing.id + 5)), at })
    answer().at = at
  }

  #giveAPast(fan: Fan): void {
    for (const row of ownPosts) this.#addRow(row, fan).review = row.status
    const published = this.postsBy(fan.id).find(({ review }) => review === 50)!
    for (const { by, at, text, withdrawn = false } of underOwnPost) {
      const likes = chance(text, 0, 40)
      this.say(published, memberOf(by), text, { at: moment(at), likes }).withdrawn = withdrawn
    }

    const elsewhere = this.postsBy(memberOf(ownTalk.under).id)[0]
    const first = elsewhere.talk[0]
    const comment = this.say(elsewhere, fan, ownTalk.comment, { at: between(elsewhere.at, 1, 2) })
    const reply = this.say(elsewhere, fan, ownTalk.reply, { under: first, at: between(first.at, 1, 2) })
    for (const { by, at, text } of ownTalk.repliesToComment) {
      this.say(elsewhere, memberOf(by), text, { under: comment, at: moment(at) })
    }
    for (const { by, at, text } of ownTalk.repliesToReply) {
      this.say(elsewhere, memberOf(by), text, { under: first, to: reply, at: moment(at) })
    }

    const like = (thing: Liked, times: string[]) =>
      times.forEach((at, index) => {
        thing.likedBy.push({ by: memberOf(someone(index * 7)), at: moment(at) })
      })
    like(published, receivedLikes.post)
    like(comment, receivedLikes.comment)
    like(reply, receivedLikes.reply)
  }
}

function inOrder<T extends Liked & { at: number }>(things: T[], order: string): T[] {
  return things.sort((one, other) =>
    order === 'hot' ? likesOf(other) - likesOf(one) : newestFirst(one, other),
  )
}

/** Talk is liveliest in the first hours. The newest stands first, as fans find it. */
function between(from: number, index: number, count: number): number {
  return Math.round(from + (Math.min(now() - from, 6 * seconds.h) * (count - index)) / (count + 1))
}

const someone = (number: number) => fans[number % fans.length].nickname
const echoOf = (number: number) => echoes[number % echoes.length]
