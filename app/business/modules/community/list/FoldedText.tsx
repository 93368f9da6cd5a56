/*
 * Shows a text cut to two lines, and offers a button only if measuring finds more.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './FoldedText.module.css'

/** Two lines of a text; where there are more, the fan can unfold them. */
export function FoldedText({ text }: { text: string }) {
  const paragraph = useRef<HTMLParagraphElement>(null)
  const [isCollapsed, setCollapsed] = useState(true)
  const [isLong, setLong] = useState(false)
  // Measures before the first paint, so the button doesn't pop in, and again when the width
  // changes the wrapping.
  useLayoutEffect(() => {
    const element = paragraph.current!
    // With lines of 20 px the limit is 41: two lines (40) stay below it, three (60) don't. The
    // spare pixel absorbs rounding.
    const measure = () =>
      setLong(element.scrollHeight > 2 * Number.parseFloat(getComputedStyle(element).lineHeight) + 1)
    const watch = new ResizeObserver(measure)
    measure()
    watch.observe(element)
    return () => watch.disconnect()
  }, [])

  return (
    <div>
      <p ref={paragraph} className={`${styles.text} ${isCollapsed ? styles.collapsed : ''}`}>
        {text}
      </p>
      {isLong && (
        <button type="button" className={styles.fold} onClick={() => setCollapsed(!isCollapsed)}>
          {isCollapsed ? '点击查看更多' : '收起'}
          <Picture name="list_icon_more" width={12} className={isCollapsed ? '' : styles.up} />
        </button>
      )}
    </div>
  )
}
