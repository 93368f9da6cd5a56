/*
 * Shows the head of a ranking period: banner, countdown, rules button and a sign for its stage.
 * The stage picks both the sign and the words before the countdown, which ticks by itself through
 * `useSecondsUntil`.
 */
import type { StarRankData } from '#business/bean/star_rank/StarRankData.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { useSecondsUntil } from '#system/utils/useSecondsUntil.ts'
import styles from './PeriodHeader.module.css'
import { StarRankRuleDialog } from './StarRankRuleDialog.ts'

/**
 * The position is the stage: 0 is to come, 1 is running, 2 is over. Reordering the entries would
 * change the signs.
 */
const signs = [
  { picture: 'starrank_tobe_start', text: '即将开始', colour: '#7a3a08' },
  { picture: 'starrank_is_going', text: '打榜进行中', colour: '#fff' },
  { picture: 'starrank_is_finish', text: '打榜已结束', colour: '#4e4580' },
]

interface Props {
  period: StarRankData
  onRules: () => void
}

export function PeriodHeader({ period, onRules }: Props) {
  const { bannerDetail, stage, nextChange } = period
  // A null stage, or a number past the end of the list, gives undefined, and then no sign is
  // drawn.
  const sign = stage === null ? undefined : signs[stage]
  const showRules = () => {
    StarRankRuleDialog.show()
    onRules()
  }
  return (
    <header className={styles.header}>
      <ImageExt url={bannerDetail} className={styles.banner} loadingDefaultSize={100} />
      <div className={styles.clock}>
        {nextChange !== null && (
          <Countdown to={nextChange} start={stage === 0 ? '距开始还有 ' : '距结束还有 '} />
        )}
        {stage === 2 && '打榜已结束'}
        <button type="button" className={styles.rules} onClick={showRules}>
          规则
        </button>
      </div>
      <div className={styles.panel} />
      {sign && (
        <div
          className={styles.sign}
          style={{ color: sign.colour, backgroundImage: `url(${pictureUrl(sign.picture)})` }}
        >
          {sign.text}
        </div>
      )}
    </header>
  )
}

function Countdown({ to, start }: { to: number; start: string }) {
  const seconds = useSecondsUntil(to)
  // Each entry is the whole time in that unit; the remainders below cut it down. 93,839 seconds
  // give 1 day, 26 hours and 1563 minutes, shown as 1天 2时 3分 59秒.
  const [days, hours, minutes] = [86_400, 3600, 60].map((unit) => Math.trunc(seconds / unit))
  return `${start}${days}天 ${hours % 24}时 ${minutes % 60}分 ${seconds % 60}秒`
}
