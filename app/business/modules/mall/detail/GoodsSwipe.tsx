import type { ReactNode } from 'react'
import { SwiperWithMargin } from '#common/ui/swiper/SwiperWithMargin.tsx'
import styles from './GoodsSwipe.module.css'

interface Props {
  count: number
  children: (index: number) => ReactNode
}

/** The goods' pictures, with the sheet below reaching over their foot. */
export function GoodsSwipe({ count, children }: Props) {
  return (
    <div className={styles.swipe}>
      <SwiperWithMargin
        itemCount={count}
        interval={2}
        width={375}
        height={300}
        margin={0}
        itemBuilder={children}
      />
    </div>
  )
}
