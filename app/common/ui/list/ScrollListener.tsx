/*
 * Attaches a ScrollWatch to a wrapper once, when it mounts, and turns what it hears into
 * ScrollType values for the owner. The previous value is kept between events, because a rest takes
 * its direction from it.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { ScrollType } from './ScrollType.ts'
import { ScrollWatch } from './ScrollWatch.ts'

interface Props {
  scrollCallback(scroll: ScrollType): void
  children: ReactNode
}

/** Tells its owner when the fan starts, turns or ends scrolling anything inside it. */
export function ScrollListener({ scrollCallback, children }: Props) {
  LogUtil.log({ tag: 'ScrollListener', msg: 'build(), ' })
  const root = useRef<HTMLDivElement>(null)
  const callback = useRef(scrollCallback)
  // Runs after every render, so the watch that was attached once still calls the newest callback.
  useEffect(() => {
    callback.current = scrollCallback
  })
  useEffect(() => {
    let last: ScrollType | null = null
    const watch = new ScrollWatch((event) => {
      last = ScrollType.withLast(event, last)
      SafeNotify.notify1(callback.current, last)
    })
    // The returned function detaches the listeners and clears the timer, and serves as the
    // effect's cleanup.
    return watch.attach(root.current!)
  }, [])
  return (
    <div ref={root} style={{ display: 'contents' }}>
      {children}
    </div>
  )
}
