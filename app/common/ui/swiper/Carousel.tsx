import useEmblaCarousel from 'embla-carousel-react'
import { Children, type ReactNode, useEffect } from 'react'
import styles from './pages.module.css'
import { usePageTurner } from './usePageTurner.ts'

interface Props {
  /** Milliseconds that a page stays before the next one comes; null to leave it to the fan. */
  autoplay?: number | null
  onSelect?: (index: number) => void
  /** The pages. */
  children: ReactNode
}

/** Pages side by side that go round in a circle. */
export function Carousel({ autoplay = null, onSelect, children }: Props) {
  const [viewport, carousel] = useEmblaCarousel({ loop: true })

  usePageTurner(carousel, { onSelect })

  useEffect(() => {
    if (!carousel || autoplay === null) return
    let timer = 0
    const stop = () => clearTimeout(timer)
    const restart = () => {
      stop()
      timer = window.setTimeout(next, autoplay)
    }
    const next = () => {
      // Nobody looks at a carousel on a covered page.
      if (carousel.rootNode().checkVisibility()) {
        carousel.scrollNext(matchMedia('(prefers-reduced-motion: reduce)').matches)
      }
      restart()
    }
    restart()
    carousel.on('pointerDown', stop).on('pointerUp', restart)
    return () => {
      stop()
      carousel.off('pointerDown', stop).off('pointerUp', restart)
    }
  }, [carousel, autoplay])

  return (
    <div ref={viewport} className={styles.window}>
      <div className={styles.track}>
        {Children.map(children, (page) => (
          <div className={styles.page}>{page}</div>
        ))}
      </div>
    </div>
  )
}
