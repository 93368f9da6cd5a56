import { useNotifier, useRecord } from '#platform'
import type { OpenCover } from '../options.ts'
import { BackButton } from './BackButton.tsx'
import { CoverButton } from './CoverButton.tsx'
import { CoverFrame } from './CoverFrame.tsx'
import styles from './covers.module.css'
import full from './FullScreenCover.module.css'
import { FullScreenCoverState } from './FullScreenCoverState.ts'
import { PlayButton } from './PlayButton.tsx'
import { ProgressRow } from './ProgressRow.tsx'
import { ScreenButton } from './ScreenButton.tsx'

/** The cover of a video that may be turned to landscape. */
export const open: OpenCover = (player, life) => {
  const cover = life.own(new FullScreenCoverState(player))
  cover.start()
  return <FullScreenCover cover={cover} />
}

export function FullScreenCover({ cover }: { cover: FullScreenCoverState }) {
  const isVisible = useNotifier(cover, ({ coverVisible }) => coverVisible)
  const isFull = useNotifier(cover, () => cover.isFullScreen())
  const { name } = useRecord(cover.player.itemBean)
  if (isFull && !isVisible) return <CoverFrame cover={cover} />
  return (
    <CoverFrame cover={cover}>
      <div className={isFull ? full.turned : ''}>
        <div className={`${styles.shadeBelow} ${full.below}`} />
        <div className={`${styles.shadeAbove} ${full.above}`} />
        {isVisible && (
          <div className={styles.centre}>
            {isFull ? <Keys cover={cover} /> : <PlayButton cover={cover} />}
          </div>
        )}
        <ProgressRow cover={cover} className={full.progress}>
          <ScreenButton cover={cover} size={24} />
        </ProgressRow>
        <div className={full.title}>
          <BackButton cover={cover} />
          <h1>{name}</h1>
          <CoverButton image="share" width={28} label="分享" onClick={() => cover.onClickShare()} />
        </div>
      </div>
    </CoverFrame>
  )
}

function Keys({ cover }: { cover: FullScreenCoverState }) {
  const { controlModel } = cover.player
  useNotifier(controlModel)
  return (
    <div className={full.keys}>
      {controlModel.hasPreviousVideo() && (
        <CoverButton
          image="video_play_next_ic"
          width={61}
          height={46}
          label="上一个"
          className={full.previous}
          onClick={() => controlModel.prePage()}
        />
      )}
      <PlayButton cover={cover} isEven />
      {controlModel.hasNextVideo() && (
        <CoverButton
          image="video_play_next_ic"
          width={61}
          height={46}
          label="下一个"
          onClick={() => controlModel.nextPage()}
        />
      )}
    </div>
  )
}
