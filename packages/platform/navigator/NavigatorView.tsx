import { type MouseEvent, memo, useCallback, useLayoutEffect, useRef, useState } from 'react'
import { useNotifier } from '../state/useNotifier.ts'
import { LifeContext } from '../state/useWatched.ts'
import type { StatusBarStyle } from './contract.ts'
import { EchoTaps } from './EchoTaps.ts'
import type { Entry, Place } from './Entry.ts'
import styles from './NavigatorView.module.css'
import type { PageNavigator } from './PageNavigator.ts'
import { StillBelow } from './StillBelow.tsx'
import { StatusBarContext } from './useStatusBarStyle.ts'

/** Draws a navigator's stack over the whole of the box around it. */
export function NavigatorView({ navigator }: { navigator: PageNavigator }) {
  const { drawn, above, top } = useNotifier(navigator)
  const [echoes] = useState(() => new EchoTaps())
  const dropEcho = (event: MouseEvent) => {
    if (echoes.take(event, navigator.top)) event.stopPropagation()
  }
  // Once something was measured on a hidden page, Chromium may not lay out a page that comes next: it stays unseen.
  // A new style of the stage itself, which changes no look, makes it do so.
  return (
    <div className={styles.stage} style={{ order: top?.id }} onClickCapture={dropEcho}>
      {drawn.map((entry) => (
        <EntryView
          key={entry.id}
          navigator={navigator}
          entry={entry}
          place={entry.place}
          hidden={entry.hidden}
          active={entry === top}
        />
      ))}
      {above.map(({ id, content }) => (
        <div key={id} className={styles.above}>
          {content}
        </div>
      ))}
    </div>
  )
}

interface Look {
  navigator: PageNavigator
  entry: Entry
  place: Place
  hidden: boolean
  active: boolean
}

const EntryView = memo(function EntryView({ navigator, entry, place, hidden, active }: Look) {
  const screen = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const element = screen.current!
    if (entry.enters) comeFromAway(element, place)
    entry.enters = false
    return whenStill(element, entry, () => navigator.settle(entry))
  }, [navigator, entry, place])

  useLayoutEffect(() => {
    if (active) takeFocus(screen.current!, entry)
  }, [entry, active])

  const colourStatusBar = useCallback(
    (style: StatusBarStyle) => navigator.setStatusBarStyle(style, entry),
    [navigator, entry],
  )

  const { kind, options } = entry
  const content = (
    <LifeContext value={entry.life}>
      <StatusBarContext value={colourStatusBar}>{entry.content}</StatusBarContext>
    </LifeContext>
  )
  const look = [
    styles.entry,
    hidden && styles.hidden,
    entry.covers && styles.page,
    kind === 'page' ? (entry.glides ? styles.glides : styles.fades) : styles[kind],
  ]
  const frame = {
    ref: screen,
    className: look.filter(Boolean).join(' '),
    'data-place': place,
    inert: !active,
    'aria-hidden': !active,
    tabIndex: -1,
    // Without a role, a reader would take all that is on a page for its name.
    role: 'group',
  }
  if (kind === 'page') return <div {...frame}>{content}</div>
  const { barrierBlur = 0, isStillBelow = false } = options
  const blur = barrierBlur && !isStillBelow ? `blur(${barrierBlur}px)` : undefined
  return (
    <div {...frame} role="dialog" aria-modal>
      {isStillBelow && <StillBelow blur={barrierBlur} />}
      {/* biome-ignore lint/a11y: the system back does the same for those who don't tap */}
      <div
        className={styles.veil}
        style={{ background: options.barrierColor, backdropFilter: blur, WebkitBackdropFilter: blur }}
        onClick={() => navigator.tapBarrier(entry)}
      />
      <div ref={nameByTitle} className={styles.box}>
        {content}
      </div>
    </div>
  )
})

/** What a reader calls the dialog when it takes the focus. */
function nameByTitle(box: HTMLElement | null): void {
  const title = box?.querySelector('h1, h2')?.textContent
  if (title) box?.parentElement?.setAttribute('aria-label', title)
}

function comeFromAway(element: HTMLElement, place: Place): void {
  element.dataset.coming = ''
  element.dataset.place = 'away'
  element.getBoundingClientRect()
  delete element.dataset.coming
  element.dataset.place = place
}

/** Calls back when the entry has come to rest, unless the returned function is called before. */
function whenStill(element: HTMLElement, entry: Entry, react: () => void): () => void {
  // The content of a page may move for ever.
  const parts = entry.kind === 'page' ? [element] : [element, ...element.children]
  const moves = parts.flatMap((part) => part.getAnimations())
  let waiting = true
  void Promise.allSettled(moves.map((move) => move.finished)).then(() => {
    if (waiting) react()
  })
  return () => {
    waiting = false
  }
}

/** The opener of what lay above gets the focus back; a new entry takes it, unless something in it has it. */
function takeFocus(element: HTMLElement, entry: Entry): void {
  const before = entry.focused
  entry.focused = null
  if (before instanceof HTMLElement && element.contains(before)) before.focus({ preventScroll: true })
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true })
}
