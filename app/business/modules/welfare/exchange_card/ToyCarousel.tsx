import useEmblaCarousel from 'embla-carousel-react'
import { useState } from 'react'
import { coverOf, type Toys } from '#business/bean/lottery/Toys.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { usePageTurner } from '#common/ui/swiper/usePageTurner.ts'
import styles from './ToyCarousel.module.css'

interface Props {
  toys: readonly (Toys | null)[]
  /** The place of the toy that stands in the middle at first. */
  start: number
  onSelect: (place: number) => void
}

/** Toys in a circle, the chosen one in the middle and its neighbours looking in from the sides. */
export function ToyCarousel({ toys, start, onSelect }: Props) {
  const [options] = useState({ loop: true, startIndex: start })
  const [chosen, setChosen] = useState(start)
  const [viewport, carousel] = useEmblaCarousel(options)
  usePageTurner(carousel, {
    onSelect: (place) => {
      setChosen(place)
      onSelect(place)
    },
  })
  return (
    <div ref={viewport} className={styles.window}>
      <div className={styles.track}>
        {toys.map((toy, place) => (
          <div key={toy?.id ?? `none ${place}`} className={place === chosen ? styles.chosen : styles.beside}>
            {toy && <ImageExt url={coverOf(toy)} alt={toy.name ?? ''} loadingDefaultSize={60} />}
          </div>
        ))}
      </div>
    </div>
  )
}
