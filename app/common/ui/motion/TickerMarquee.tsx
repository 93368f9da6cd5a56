import { type CSSProperties, useEffect, useState } from 'react'
import styles from './TickerMarquee.module.css'

/** Where the texts travel: bottom to top, top to bottom, right to left, left to right. */
export type AnimationDirection = 'b2t' | 't2b' | 'r2l' | 'l2r'

interface Props {
  /** The texts of the first showing stay. */
  texts: readonly string[]
  /** Seconds from one text to the next. */
  duration?: number
  /** Milliseconds of one slide. */
  itemDuration?: number
  animationDirection?: AnimationDirection
  autoStart?: boolean
  /** The place of a tapped text. */
  onChange?: (index: number) => void
}

/** One text of a list at a time; the next one slides in while it slides out. The caller's box gives the height. */
export function TickerMarquee(props: Props) {
  const { duration = 4, itemDuration = 500, animationDirection = 'b2t', autoStart = true, onChange } = props
  const [texts] = useState(props.texts)
  const [turn, setTurn] = useState(0)
  const runs = autoStart && texts.length > 1

  useEffect(() => {
    if (!runs) return
    const timer = setInterval(() => setTurn((last) => last + 1), duration * 1000)
    return () => clearInterval(timer)
  }, [runs, duration])

  if (texts.length === 0) return null
  const slide = { '--slide': `${itemDuration}ms` } as CSSProperties
  return (
    <div className={`${styles.marquee} ${styles[animationDirection]}`} style={slide}>
      {(turn === 0 ? [0] : [turn - 1, turn]).map((each) => (
        <button
          key={each}
          type="button"
          className={each === turn ? styles.enters : styles.leaves}
          aria-hidden={each !== turn}
          tabIndex={each === turn ? undefined : -1}
          onClick={() => onChange?.(each % texts.length)}
        >
          {texts[each % texts.length]}
        </button>
      ))}
    </div>
  )
}
