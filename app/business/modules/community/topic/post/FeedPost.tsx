import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import styles from './FeedPost.module.css'
import { MainListItem } from './MainListItem.tsx'

/** One post among many: a long text is folded, a tap opens it, and a line ends it so far from the edges. */
export function FeedPost({ post, inset }: { post: TopicDetailItemBean; inset: number }) {
  return (
    <>
      <MainListItem post={post} foldMaxLine clickFlag />
      <div className={styles.line} style={{ marginInline: inset }} />
    </>
  )
}
