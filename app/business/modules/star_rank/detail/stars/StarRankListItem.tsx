/*
 * Draws one row of the ranking: the face with its place, a bar for the share of the target, the
 * points and a vote button. The first three places get colours and a crown from `medals`; the
 * colours reach the stylesheet as custom properties. The button is disabled once the period is
 * over.
 */
import type { CSSProperties } from 'react'
import type { StarRankData } from '#business/bean/star_rank/StarRankData.ts'
import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { StarRankDetailReporter } from '#business/report/star_rank/StarRankDetailReporter.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { openStarRankVotePage } from '../../vote/openStarRankVotePage.ts'
import styles from './StarRankListItem.module.css'

/** No text in the yellow of the second place could be read on white. */
const medals = [
  { colour: '#f53e2e', text: '#f53e2e', crown: 'team_list_crown_red' },
  { colour: '#fab602', text: '#b8620c', crown: 'team_list_crown_yellow' },
  { colour: '#379bfa', text: '#379bfa', crown: 'team_list_crown_blue' },
]

interface Props {
  period: StarRankData
  star: StarRankInfo
  /** The place, from 0 on. */
  index: number
}

/** A star in the ranking, and the way to vote for them. */
export function StarRankListItem({ period, star, index }: Props) {
  const points = star.points ?? 0
  // A missing or zero target gives 0 instead of a division by zero. With a target of 1000, 1500
  // points give 150: the text says 150%, while the bar stops at 100. Below 1 the text keeps two
  // decimals, so 5 points read 0.50% and not a rounded 1%.
  const percent = period.points ? (points / period.points) * 100 : 0
  // From index 3 on this is undefined, and the row falls back to a plain badge without "No." or
  // crown.
  const medal = medals.at(index)
  // Voting happens on a page of its own; the report tells of the tap, not of points given.
  const vote = () => {
    openStarRankVotePage(star)
    StarRankDetailReporter.reportEx(2, { pkname: period.name, starname: star.name })
  }
  return (
    <div
      className={styles.row}
      style={medal && ({ '--rank': medal.colour, '--rank-text': medal.text } as CSSProperties)}
    >
      <div className={styles.face}>
        <UserAvatar url={star.avatar} size={55} placeHolder="common_image_loading_ic" />
        {medal && <Picture name={medal.crown} width={95} className={styles.crown} />}
        <span className={medal ? styles.place : styles.badge}>
          {medal && 'No.'}
          {index + 1}
        </span>
      </div>
      <div className={styles.score}>
        <h3 className={styles.name}>{star.name}</h3>
        <div className={styles.bar}>
          <div style={{ width: `${Math.min(percent, 100)}%` }} />
        </div>
        {NumUtil.formatNumDisplay_CN(points)}积分 | 已达成
        {period.points && percent < 1 ? percent.toFixed(2) : Math.round(percent)}%
      </div>
      <button type="button" className={styles.vote} disabled={period.stage === 2} onClick={vote}>
        打榜
      </button>
    </div>
  )
}
