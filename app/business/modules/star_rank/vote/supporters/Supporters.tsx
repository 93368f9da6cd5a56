/*
 * Divides a star's standing into a podium for places 1 to 3, rows for 4 to 10, and a separate row
 * for a fan ranked lower.
 */
import type { UserTop } from '#business/bean/star_rank/UserTop.ts'
import { StarRankUserItem } from '../../ui/StarRankUserItem.tsx'
import { Podium } from './Podium.tsx'
import styles from './Supporters.module.css'

interface Props {
  starName: string | null
  standing: UserTop
}

/** The ten who gave a star most, and the fan where they aren't among them. */
export function Supporters({ starName, standing }: Props) {
  // The separate row needs a contribution and a rank above 10; a null rank counts as 0. Rank 12 is
  // passed on as index 11.
  const { myRank, myContribution } = standing
  const top = standing.top ?? []
  return (
    <>
      {top.length > 0 && <h2 className={styles.title}>{starName}的打榜应援TOP</h2>}
      <Podium top={top.slice(0, 3)} myRank={myRank} />
      {top.slice(3, 10).map(({ avatar, name, points }, place) => {
        // The slice starts counting at 0 again: its first row gets index 3 and is the fan's when
        // myRank is 4.
        const index = place + 3
        const shown = `${name ?? ''}${myRank === index + 1 ? '(我)' : ''}`
        return <StarRankUserItem key={index} index={index} avatar={avatar} name={shown} points={points} />
      })}
      {myContribution && (myRank ?? 0) > 10 && (
        <>
          <div className={styles.between} aria-hidden />
          <StarRankUserItem
            index={(myRank ?? 0) - 1}
            avatar={myContribution.avatar}
            name={`${myContribution.name ?? ''}(我)`}
            points={myContribution.points}
          />
        </>
      )}
    </>
  )
}
