import { Picture } from '#common/ui/Picture.tsx'
import { TopicFonts } from '../TopicFonts.ts'
import styles from './TopicMessageError.module.css'

/** Stands in place of what a message was about, when that is gone. */
export function TopicMessageError() {
  return (
    <div className={styles.box}>
      <Picture name="common_image_loading_ic" width={66} className={styles.picture} />
      <span style={TopicFonts.receivedContent}>抱歉，帖子出现了错误</span>
    </div>
  )
}
