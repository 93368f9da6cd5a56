/*
 * Draws a topic's title, its sums of likes and comments, its attachments and its description,
 * leaving out the last two where there are none.
 */
import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { AttachmentStrip } from '../post/AttachmentStrip.tsx'
import { showAttachment } from '../post/showAttachment.ts'
import { FoldedText } from './FoldedText.tsx'
import styles from './TopicHeader.module.css'

/** What a topic is about, and how much its posts are liked and talked about. */
export function TopicHeader({ topic }: { topic: TopicItemBean }) {
  // Sums may be null and then show as 0. A single video among the files raises the whole strip
  // from 140 to 190.
  const { id, title, desc, files, sumThumb, sumComment } = topic
  return (
    <header className={styles.topic}>
      <h2>#{title}#</h2>
      <small>
        <span>总赞数：{NumUtil.formatNumDisplay(sumThumb ?? 0)}</span>
        <span>评论数：{NumUtil.formatNumDisplay(sumComment ?? 0)}</span>
      </small>
      {files.length > 0 && (
        <AttachmentStrip
          files={files}
          height={files.some(({ isVideo }) => isVideo) ? 190 : 140}
          radius={6}
          onOpen={(index) => showAttachment(id, files, index)}
        />
      )}
      {desc && <FoldedText text={desc} />}
    </header>
  )
}
