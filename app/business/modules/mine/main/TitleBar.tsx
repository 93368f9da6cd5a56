import { useRef } from 'react'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { type ScrollController, useFollow, useNotifier, useStatusBarStyle } from '#platform'
import styles from './TitleBar.module.css'

/** So far the list scrolls until the bar has covered the picture. */
const travel = 160

interface Props {
  title: string
  scroller: ScrollController
  /** Runs before the arrow leaves the page. */
  onBack: () => void
}

/** Lies over a picture, and turns white while the list scrolls. */
export function TitleBar({ title, scroller, onBack }: Props) {
  const cover = useRef<HTMLDivElement>(null)
  useFollow(scroller, () => {
    cover.current!.style.opacity = String(Math.min(1, scroller.offset / travel))
  })
  const isWhite = useNotifier(scroller, ({ offset }) => offset > 50)
  useStatusBarStyle(isWhite ? 'dark' : 'light')
  return (
    <header className={styles.bar} style={{ color: isWhite ? '#000' : '#fff' }}>
      <div ref={cover} className={styles.cover} />
      <BackButton colour={isWhite ? 'black' : 'white'} onBack={onBack} />
      <h1>{title}</h1>
    </header>
  )
}
