/*
 * Draws the leading supporters side by side, each with a framed avatar, name and points, and marks
 * the fan's own place.
 */
import type { UserTopData } from '#business/bean/star_rank/UserTopData.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { NumUtil } from '#system/utils/NumUtil.ts'
import styles from './Podium.module.css'

/**
 * Indexed by place from 0, so the second place gets the shorter mark.
 */
const mine = ['(我的)', '(我)', '(我的)']

/** The first three supporters, the first in the middle. */
export function Podium({ top, myRank }: { top: readonly UserTopData[]; myRank: number | null }) {
  // The order is second, first, third. Places nobody holds are filtered out before they are read:
  // two supporters leave [1, 0], one leaves [0]. Ranks count from 1, so index 0 is the fan's when
  // myRank is 1; null matches none.
  return (
    <div className={styles.podium}>
      {[1, 0, 2]
        .filter((index) => index < top.length)
        .map((index) => (
          <Place key={index} index={index} fan={top[index]} isMe={myRank === index + 1} />
        ))}
    </div>
  )
}

function Place({ index, fan, isMe }: { index: number; fan: UserTopData; isMe: boolean }) {
  // The first place is larger: a 90 by 110 frame around an avatar of 80.
  const [width, height, face] = index === 0 ? [90, 110, 80] : [77, 94, 70]
  return (
    <div className={styles.place} style={{ width }}>
      <div className={styles.face} style={{ height, paddingTop: index === 0 ? 10 : 8 }}>
        <UserAvatar url={fan.avatar} size={face} placeHolder="mine_photo_default" />
        <Picture name={`img_no${index + 1}`} width={width} height={height} className={styles.frame} />
      </div>
      <b>
        {fan.name}
        {isMe && mine[index]}
      </b>
      <small>{NumUtil.formatNumDisplay_CN(fan.points ?? 0)}积分</small>
    </div>
  )
}
