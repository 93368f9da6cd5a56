import { useNotifier } from '#platform'
import type { OpenCover } from '../options.ts'
import { CoverButton } from './CoverButton.tsx'
import { CoverFrame } from './CoverFrame.tsx'
import styles from './covers.module.css'
import feed from './FeedCover.module.css'
import { FullScreenCover } from './FullScreenCover.tsx'
import { FullScreenCoverState } from './FullScreenCoverState.ts'
import { PlayButton } from './PlayButton.tsx'
import { ProgressRow } from './ProgressRow.tsx'
import { ScreenButton } from './ScreenButton.tsx'

/** The cover of a video in a feed: nothing while it plays, its controls while it is paused. */
export const open: OpenCover = (player, life) => {
  const cover = life.own(new FullScreenCoverState(player))
  cover.start()
  return <FeedCover cover={cover} />
}

function FeedCover({ cover }: { cover: FullScreenCoverState }) {
  const isVisible = useNotifier(cover, ({ coverVisible }) => coverVisible)
  const isFull = useNotifier(cover, () => cover.isFullScreen())
  if (isFull) return <FullScreenCover cover={cover} />
  if (!isVisible) return <CoverFrame cover={cover} />
  return (
    <CoverFrame cover={cover}>
      <div className={`${styles.shadeBelow} ${feed.below}`} />
      <div className={feed.share}>
        <CoverButton image="share" width={18} label="分享" onClick={() => cover.onClickShare()} />
      </div>
      <ProgressRow cover={cover} className={feed.progress} />
      <div className={feed.screen}>
        <ScreenButton cover={cover} size={18} />
      </div>
      <div className={styles.centre}>
        <PlayButton cover={cover} />
      </div>
    </CoverFrame>
  )
}
