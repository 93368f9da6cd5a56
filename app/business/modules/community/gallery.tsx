/*
 * Supplies made-up posts and messages for the gallery, where the community's cards and panels can
 * be seen without a server. The beans build on each other: users and files go into the posts, and
 * posts, users and comments into the messages. The exported sections then draw them with the same
 * components that the pages use.
 */
import { AttachmentItemBean } from '#business/bean/community/AttachmentItemBean.ts'
import { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import { TopicName } from '#business/bean/community/TopicName.ts'
import { UserBean } from '#business/bean/community/UserBean.ts'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { Screen } from '#common/ui/gallery/Screen.tsx'
import { TopicCommentPanel } from './message/received/TopicCommentPanel.tsx'
import { TopicFavourPanel } from './message/received/TopicFavourPanel.tsx'
import { MainListItem } from './post/MainListItem.tsx'

/**
 * In whole seconds, like the createAt values taken from it, so the ages stay the same whenever the
 * gallery is opened: now - 90 is a minute and a half ago.
 */
const now = Math.floor(Date.now() / 1000)
const fan = new UserBean({ id: 1, nickname: '橘子汽水' })
const studio = new UserBean({
  id: 2,
  nickname: '澜澜工作室',
  identity: 'official',
  avatar: mediaUrl('lanlan-avatar'),
})
/**
 * The index serves as id and picks the type: 0 gives type 2, while 1 and 2 give type 1. Each file
 * is its own cover.
 */
const files = ['lanlan-video', 'lanlan-portrait', 'lanlan-view'].map((name, id) => {
  const path = mediaUrl(name)
  return new AttachmentItemBean({ id, type: id === 0 ? 2 : 1, filePath: path, coverPath: path })
})

/**
 * One full post and two bare ones. The bare ones differ only by status, which also makes their
 * ids: 0 gives 2 and 20 gives 22, so the keys below stay distinct.
 */
const posts = [
  new TopicDetailItemBean({
    id: 1,
    user: studio,
    createAt: now - 90,
    post: '今晚的海风很轻，适合说晚安。',
    topics: [new TopicName({ id: 101, title: '晚安港湾留言板' })],
    files,
    commentNum: 23,
    thumbNum: 2049,
    isGiveThumb: 1,
    status: 50,
  }),
  ...[0, 20].map(
    (status) =>
      new TopicDetailItemBean({
        id: 2 + status,
        user: fan,
        createAt: now - 3000,
        post: '把灯留着，我晚一点到。',
        commentNum: 0,
        thumbNum: 0,
        status,
      }),
  ),
]

const own = new CommentsBean({ id: 1, userId: 1, userName: '橘子汽水', content: '海鸥应该领一半工资。' })
const answer = new CommentsBean({
  id: 2,
  parentId: 1,
  userId: 2,
  userName: '澜澜工作室',
  content: '海鸥说它明天想调休。',
})
/**
 * What the messages have in common. Values written after the spread win, so the last message
 * replaces post and user but keeps the time.
 */
const about = { post: posts[0], user: studio, createAt: now - 300 }
/** On a post, in answer to a comment, and to something that is gone. */
const messages = [
  new MsgCommentBean({ ...about, comment: own }),
  new MsgCommentBean({ ...about, comment: answer, parentComment: own }),
  new MsgCommentBean({ ...about, post: posts[1], user: fan }),
]

/**
 * The same messages go through both panels. Their keys may repeat, since each map makes a list of
 * its own.
 */
export const gallery: GallerySection[] = [
  {
    title: '帖子',
    content: (
      <div style={{ display: 'grid', gap: 10 }}>
        {posts.map((post) => (
          <MainListItem key={post.id} post={post} deleteFlag />
        ))}
      </div>
    ),
  },
  {
    title: '收到的评论与赞',
    content: (
      <Screen height="auto">
        {messages.map((message) => (
          <TopicCommentPanel key={message.key} message={message} />
        ))}
        {messages.map((message) => (
          <TopicFavourPanel key={message.key} message={message} />
        ))}
      </Screen>
    ),
  },
]
