import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import styles from './FeedPost.module.css'
import { MainListItem } from './MainListItem.tsx'

interface Props {
  post: TopicDetailItemBean
  /** So far from the edges a line ends it. */
  inset: number
  /** Shows a long text to its end. */
  isWhole?: boolean
  /** The fan's own. */
  isOwn?: boolean
}

/** One post among many; a tap opens it. */
export function FeedPost({ post, inset, isWhole = false, isOwn = false }: Props) {
  return (
    <div>
      <MainListItem post={post} foldMaxLine={!isWhole} clickFlag deleteFlag={isOwn} />
      <div className={styles.line} style={{ marginInline: inset }} />
    </div>
  )
}
