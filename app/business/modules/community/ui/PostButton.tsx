import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './PostButton.module.css'

/** Floats over a list of posts and opens the composer, with the list's topic if it has one. */
export function PostButton({ topicId = null }: { topicId?: number | null }) {
  const compose = () => {
    HomePageRouteHelper.toTopicSendPage(topicId)
    PostListReporter.reportAll(11)
  }
  return (
    <button type="button" className={styles.button} aria-label="发帖" onClick={compose}>
      <Picture name="icon_fatie" width={56} />
    </button>
  )
}
