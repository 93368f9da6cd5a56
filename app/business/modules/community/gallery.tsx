import { AttachmentItemBean } from '#business/bean/community/AttachmentItemBean.ts'
import { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import { TopicName } from '#business/bean/community/TopicName.ts'
import { UserBean } from '#business/bean/community/UserBean.ts'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { MainListItem } from './topic/post/MainListItem.tsx'

const now = Math.floor(Date.now() / 1000)
const fan = new UserBean({ id: 1, nickname: '橘子汽水' })
const studio = new UserBean({
  id: 2,
  nickname: '澜澜工作室',
  identity: 'official',
  avatar: mediaUrl('lanlan-avatar'),
})
const files = ['lanlan-video', 'lanlan-portrait', 'lanlan-view'].map((name, id) => {
  const path = mediaUrl(name)
  return new AttachmentItemBean({ id, type: id === 0 ? 2 : 1, filePath: path, coverPath: path })
})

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
]
