import { type ReactNode, useState } from 'react'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { Carousel } from './Carousel.tsx'
import { CustomRectSwiperPaginationBuilder } from './CustomRectSwiperPaginationBuilder.tsx'
import styles from './SwiperWithMargin.module.css'

interface Props {
  itemCount: number
  /** Seconds that a page stays. */
  interval: number
  itemBuilder(index: number): ReactNode
  onItemClick?: (index: number) => void
  /** The carousel has the proportions of width and height; the margin at each page's sides is of the same scale. */
  width: number
  height: number
  margin: number
}

/** A banner whose pages change by themselves. It starts anew when the number of its pages changes. */
export function SwiperWithMargin(props: Props) {
  return <Swiper key={props.itemCount} {...props} />
}

function Swiper({ itemCount, interval, itemBuilder, onItemClick, width, height, margin }: Props) {
  const [activeIndex, setActiveIndex] = useState(0)
  const padding = `0 ${(margin / width) * 100}%`
  return (
    <div className={styles.swiper} style={{ aspectRatio: width / height }}>
      <Carousel autoplay={itemCount > 1 ? Math.floor(interval * 1000) : null} onSelect={setActiveIndex}>
        {[...Array(itemCount).keys()].map((index) =>
          onItemClick ? (
            <button
              key={index}
              type="button"
              className={styles.page}
              style={{ padding }}
              onClick={() => SafeNotify.notify1(onItemClick, index)}
            >
              {itemBuilder(index)}
            </button>
          ) : (
            <div key={index} className={styles.page} style={{ padding }}>
              {itemBuilder(index)}
            </div>
          ),
        )}
      </Carousel>
      <div className={styles.marks}>
        <CustomRectSwiperPaginationBuilder
          itemCount={itemCount}
          activeIndex={activeIndex}
          activeColor="#7f29ff"
          color="#0003"
          activeSize={{ width: 10, height: 4 }}
          size={{ width: 4, height: 4 }}
          space={3}
          radius={1.5}
        />
      </div>
    </div>
  )
}
