import { useRef } from 'react'
import type { Answer } from '#business/base/answer/Answer.ts'
import type { WelfareListBean } from '#business/bean/welfare/WelfareListBean.ts'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { Spinner } from '#common/ui/Spinner.tsx'
import { useNotifier } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import styles from './LotteryWelfarePage.module.css'
import { tapWelfare } from './tapWelfare.ts'
import { WelfareItem } from './WelfareItem.tsx'

/** The rewards that toys are exchanged for. */
export function LotteryWelfarePage({ welfares }: { welfares: Answer<WelfareListBean> }) {
  const section = useRef<HTMLElement>(null)
  const { data, hasFailed } = useNotifier(welfares)
  // While the rewards are away the section stays as high as it was, or the fan would lose their place.
  const minHeight = data === null || hasFailed ? section.current?.offsetHeight : undefined
  return (
    <section ref={section} className={styles.section} style={{ minHeight }}>
      <h2
        className={styles.title}
        style={{ backgroundImage: `url(${pictureUrl('lottery_image_box_welfare_bg')})` }}
      >
        福利
      </h2>
      <Welfares welfares={welfares} />
    </section>
  )
}

function Welfares({ welfares }: { welfares: Answer<WelfareListBean> }) {
  const { data, hasFailed, isLoading } = useNotifier(welfares)
  // Old counts would promise what toys can't pay for any more.
  if (hasFailed && !isLoading) {
    return (
      <div className={styles.failure}>
        <ErrorRetryWidget retryCallback={() => EasyEvents.notify({ name: 'forceRefreshLotteryRequest' })} />
      </div>
    )
  }
  if (hasFailed || data === null) {
    return (
      <div className={styles.loading}>
        <Spinner />
      </div>
    )
  }
  return data.list?.map(
    (item) => item && <WelfareItem key={item.id} item={item} onExchange={() => tapWelfare(item, welfares)} />,
  )
}
