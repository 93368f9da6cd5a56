import { useRecord } from '#platform'
import type { OpenCover } from '../options.ts'
import { CoverButton } from './CoverButton.tsx'
import styles from './covers.module.css'
import { HeartButton } from './HeartButton.tsx'
import normal from './NormalCover.module.css'
import { PausedCoverState } from './PausedCoverState.ts'
import { PlainCover } from './PlainCover.tsx'

/** The cover of an ordinary video: what it is, likes and shares. */
export const open: OpenCover = (player, life) => {
  const cover = life.own(new PausedCoverState(player))
  cover.start()
  return <NormalCover cover={cover} />
}

function NormalCover({ cover }: { cover: PausedCoverState }) {
  const { name, releaseTime, desc, forwardNum } = useRecord(cover.player.itemBean)
  return (
    <PlainCover cover={cover}>
      <div className={normal.veil} />
      <div className={normal.words}>
        <h1>
          <b>{name}</b>
          {releaseTime && <span>·{releaseTime}</span>}
        </h1>
        <p>{desc}</p>
      </div>
      <div className={normal.actions}>
        <HeartButton cover={cover} />
        <div className={styles.counted}>
          <CoverButton image="share" width={39.5} label="分享" onClick={() => cover.onClickShare()} />
          {forwardNum}
        </div>
      </div>
    </PlainCover>
  )
}
