/*
 * Draws one ranking period as a card that is a single button, with a look and contents chosen by
 * the period's stage: 0 is to come, 1 runs, 2 is over. A tap opens the period's detail page.
 * Coming cards also count down to their start by the server's clock, and both coming and past
 * cards show some of their stars.
 */
import type { MouseEvent } from 'react'
import type { StarRankData } from '#business/bean/star_rank/StarRankData.ts'
import { StarRankListReporter } from '#business/report/star_rank/StarRankListReporter.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { Chevron } from '#common/ui/Chevron.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'
import styles from './StarRankItem.module.css'
import { startsIn } from './startsIn.ts'

/**
 * Indexed by stage, so the order matters.
 */
const looks = [styles.next, styles.running, styles.past]

/** A period's card: what is to come, what runs now, or what is over. */
export function StarRankItem({ period }: { period: StarRankData }) {
  const { id, name, stage, banner } = period
  // A stage without a look draws nothing: 9 finds no entry in looks, and null is ruled out before
  // it is used as an index.
  if (stage === null || !looks[stage]) return null
  // Looks upwards from the tapped element, so a tap on the chevron inside the link counts as one
  // on the link. Either way the page opens.
  const open = ({ target }: MouseEvent) => {
    RouteToPage.toPage('/star_rank/detail', { params: { id } })
    // The rows count taps on the card, not on its link.
    if (!(target as Element).closest('[data-link]')) StarRankListReporter.reportEx(stage, { pkname: name })
  }
  return (
    <button type="button" className={`${styles.card} ${looks[stage]}`} onClick={open}>
      <span className={styles.name}>{name}</span>
      {stage === 0 && <Coming period={period} />}
      {stage === 1 && (
        <>
          <ImageExt url={banner} className={styles.banner} loadingDefaultSize={80} />
          <span className={styles.badge}>进行中</span>
        </>
      )}
      {stage === 2 && (
        <>
          <span className={styles.foot}>
            <Stars period={period} />
            <span className={styles.note} data-link>
              查看
              <Chevron />
            </span>
          </span>
          <span className={styles.badge}>已结束</span>
        </>
      )}
    </button>
  )
}

function Coming({ period }: { period: StarRankData }) {
  // A start that can't be told is null and leaves the note empty.
  const start = DateUtil.timeOf(period.startAt)
  // Worked out again with the clock's ticks. With 12,000,000 ms to go, startsIn counts 200 minutes
  // and says 3小时20分后开始.
  const text = useNotifier(ServerClock.ticks, () =>
    start === null ? '' : startsIn(start - ServerClock.now()),
  )
  return (
    <>
      <Picture name="img_bg_top" width={366} height={40} className={styles.sea} />
      <span className={styles.foot}>
        <Stars period={period} />
        <span className={styles.note}>{text}</span>
      </span>
      <Picture name="mine_energy_ic" width={34} className={styles.drop} />
      <span className={styles.badge}>即将开始</span>
    </>
  )
}

/**
 * Six stars at most; without a list the row stays empty.
 */
function Stars({ period: { stars } }: { period: StarRankData }) {
  return (
    <span className={styles.stars}>
      {stars?.slice(0, 6).map(({ id, avatar }) => (
        <span key={id}>
          <UserAvatar url={avatar} size={40} placeHolder="common_image_loading_ic" />
        </span>
      ))}
    </span>
  )
}
