import type { ReactNode } from 'react'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { ScrollListener } from '#common/ui/list/ScrollListener.tsx'
import { ListUtil } from '#system/utils/ListUtil.ts'
import styles from './CardStrip.module.css'

const placeholders = 3

interface Props<T> {
  items: readonly T[]
  /** Null asks for the placeholder. */
  card: (item: T | null) => ReactNode
  onTap: (item: T, index: number) => void
  /** What usage rows call the way towards its end. */
  scrollAction: string
  /** Names a card that shows no words. */
  label?: (index: number) => string
}

/** Cards side by side that open what they show. */
export function CardStrip<T>({ items, card, onTap, scrollAction, label }: Props<T>) {
  const draw = (index: number) => {
    const item = ListUtil.elementAt(items, index)
    return (
      <button
        type="button"
        className={styles.card}
        disabled={item === null}
        aria-label={label?.(index)}
        onClick={() => item !== null && onTap(item, index)}
      >
        {card(item)}
      </button>
    )
  }
  return (
    <ScrollListener
      scrollCallback={(scroll) => {
        if (scroll.isStartScroll('left')) ReportHolder.homePage().setNormalAction(scrollAction)
      }}
    >
      <ListViewWithMargin
        itemCount={items.length || placeholders}
        itemBuilder={draw}
        marginLeft={12}
        marginRight={12}
        separator={4}
      />
    </ScrollListener>
  )
}
