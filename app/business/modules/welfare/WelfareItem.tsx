/*
 * Draws one reward from the stage that `stageOf` gives it, which is followed through the ticks of
 * the server clock. Without a stage nothing is drawn, `soon` gets an announcement, and the other
 * stages share one card with picture, terms and button. The button's words and look come from the
 * stage together with whether the fan has used the reward up or it is sold out. The look does not
 * disable the button, so `onExchange` has to cope with a tap in any stage that shows the card.
 */
import type { WelfareTerms } from '#business/bean/welfare/WelfareTerms.ts'
import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { useSecondsUntil } from '#system/utils/useSecondsUntil.ts'
import styles from './WelfareItem.module.css'
import { isSoldOut, isSupportCard, isUsedUp, openingOf, stageOf, type WelfareStage } from './welfareStage.ts'

/** A reward: what it is, what it costs, and whether it can be had now. */
export function WelfareItem({ item, onExchange }: { item: welfareItem; onExchange: () => void }) {
  // Taking the stage from the clock's ticks lets a card open or end while it is on screen, without
  // new data from the server.
  const stage = useNotifier(ServerClock.ticks, () => stageOf(item))
  if (stage === null) return null
  if (stage === 'soon') return <ComingItem item={item} />
  // `ended` and `closed` share the look of a reward that is over and lose the stock line, but only
  // `ended` also hides the counts of the terms.
  const isOver = stage === 'ended' || stage === 'closed'
  return (
    <article className={styles.card}>
      <ImageExt url={item.cover} height={128} radius={8} loadingDefaultSize={70} className={styles.cover} />
      <p className={`${styles.strip} ${isOver ? styles.over : ''}`}>
        <b>{item.name}</b>
        <span>{item.desc}</span>
      </p>
      {!isOver && !isUsedUp(item) && (
        <div className={styles.progress}>
          {isSupportCard(item) ? null : '先到先得，手慢无'}
          {stage === 'open' ? <Stock item={item} /> : <span>{openingText(item)}</span>}
        </div>
      )}
      <div className={styles.terms}>
        <span className={styles.label}>
          兑换
          <wbr />
          {isOver ? '条件：' : '条件:'}
        </span>
        {isSupportCard(item) && !isOver ? (
          <span className={styles.anyToy}>每个萌徒都可以兑换哦~</span>
        ) : (
          <Terms terms={item.welfareTerms ?? []} hasCounts={stage !== 'ended'} />
        )}
        <Exchange item={item} stage={stage} onTap={onExchange} />
      </div>
    </article>
  )
}

/** A reward whose time is still to be told. */
function ComingItem({ item }: { item: welfareItem }) {
  // The time is the server's own text. `dTime` stands in when `ssAt` is missing or empty.
  return (
    <article className={styles.card}>
      <div className={styles.next}>
        <b>{item.name}</b>
        <span>{item.desc}</span>
      </div>
      <ImageExt url={item.cover} height={128} radius={8} loadingDefaultSize={70} className={styles.cover} />
      <span className={styles.soon}>即将开始</span>
      <p className={`${styles.strip} ${styles.announced}`}>{item.ssAt || item.dTime}公布兑换时间</p>
    </article>
  )
}

/** How much is gone. */
function Stock({ item }: { item: welfareItem }) {
  if (item.type === 2) return null
  const taken = item.doNum ?? 0
  // With 30 of 120 taken the ratio is 0.25, which gives a bar of 21.75 pixels and `25.00%`. The
  // cap keeps 130 of 120 at a full bar, though the text still says 130. A total of 0 or none gives
  // 0 and avoids a division by zero.
  const ratio = item.num ? Math.min(taken / item.num, 1) : 0
  return (
    <div className={styles.stock}>
      <i style={{ width: 87 * ratio }} />
      <span>已兑换{taken}</span>
      <em style={{ color: ratio > 0.8 ? '#fff' : undefined }}>
        {ratio === 0 ? '0%' : `${(ratio * 100).toFixed(2)}%`}
      </em>
    </div>
  )
}

function Terms({ terms, hasCounts }: { terms: readonly (WelfareTerms | null)[]; hasCounts: boolean }) {
  return terms.map((term, place) => {
    const { cover = null, currentNum, tNum } = term ?? {}
    // Missing numbers count as 0, so an empty term reads `0/0` and is met.
    const isMet = (currentNum ?? 0) >= (tNum ?? 0)
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the terms of a reward stay in their places
      <div key={place} className={styles.term}>
        {place > 0 && <u>+</u>}
        <ImageExt url={cover} width={36} height={36} />
        {hasCounts && <span className={isMet ? styles.met : ''}>{`${currentNum ?? 0}/${tNum ?? 0}`}</span>}
      </div>
    )
  })
}

function Exchange({ item, stage, onTap }: { item: welfareItem; stage: WelfareStage; onTap: () => void }) {
  const opensAt = openingOf(item)
  // The fan's own limit matters only while an exchange is possible; a used-up reward already says
  // so on its button.
  const hasLimit = stage === 'open' && !isUsedUp(item)
  const [text, look] = buttonOf(item, stage)
  return (
    <div className={styles.exchange}>
      <button type="button" className={styles[look]} onClick={onTap}>
        {text}
      </button>
      {hasLimit && (
        <p style={{ fontSize: (item.userNum ?? 0) > 99 ? 10 : 12 }}>
          {`兑换限制次数 ${item.userDoNum ?? 0}/${item.userNum ?? 0}`}
        </p>
      )}
      {stage === 'waiting' && opensAt !== null && <Countdown until={opensAt} />}
    </div>
  )
}

/**
 * The order of the checks decides. An ended reward says so even if the fan has used it up, and a
 * used-up one reads 已兑换 even while waiting or sold out. Selling out is looked at last, so a
 * waiting reward never reads 抢完了.
 */
function buttonOf(item: welfareItem, stage: WelfareStage): [text: string, look: 'ready' | 'early' | 'off'] {
  if (stage === 'ended') return ['已结束', 'off']
  if (isUsedUp(item)) return ['已兑换', 'off']
  if (stage === 'waiting') return ['兑换', 'early']
  return isSoldOut(item) ? ['抢完了', 'off'] : ['兑换', 'ready']
}

/** Shown in the last three days. */
function Countdown({ until }: { until: number }) {
  const left = useSecondsUntil(until)
  // Exactly 72 hours left still shows nothing; the first time to appear is 71:59:59.
  if (left >= 72 * 3600) return null
  // Hours are not wrapped into days: 93784 seconds become 26, 3 and 4, shown as 26:03:04.
  const parts = [Math.floor(left / 3600), Math.floor(left / 60) % 60, left % 60]
  return (
    <p className={styles.countdown}>
      <Picture name="lottery_image_box_stopwatch" width={12} />
      {parts.map((part) => String(part).padStart(2, '0')).join(':')}
    </p>
  )
}

/**
 * Without an opening time the line stays empty. Otherwise it reads like 03月05日 09:07 开始兑换.
 */
function openingText(item: welfareItem): string {
  const opensAt = openingOf(item)
  if (opensAt === null) return ''
  // The parts below are in the time zone of the device.
  const date = new Date(opensAt)
  const two = (part: number) => String(part).padStart(2, '0')
  // `getMonth` counts from 0, so March is 2 and needs the 1 added.
  const day = `${two(date.getMonth() + 1)}月${two(date.getDate())}日`
  return `${day} ${two(date.getHours())}:${two(date.getMinutes())} 开始兑换`
}
