import { Picture } from '#common/ui/Picture.tsx'
import styles from './covers.module.css'
import type { VideoPlayerControlState } from './VideoPlayerControlState.ts'

export function BackButton({
  cover,
  className = '',
}: {
  cover: VideoPlayerControlState
  className?: string
}) {
  return (
    <button
      type="button"
      className={`${styles.button} ${styles.back} ${className}`}
      aria-label="返回"
      onClick={() => cover.onClickBack()}
    >
      <Picture name="icon_back" width={11.5} height={19} />
    </button>
  )
}
