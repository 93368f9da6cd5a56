import type { PageTurner } from './PageTurner.ts'

/** Events less than this apart are one gesture: a trackpad runs on long after the fingers have left it. */
const pause = 150
/** A gesture of fewer pixels doesn't show yet where it goes. */
const slop = 4

/** Turns one page for each gesture of a wheel or a trackpad along the axis. What goes across it scrolls the list around. */
export function followWheel(
  root: HTMLElement,
  axis: 'x' | 'y',
  turner: PageTurner,
  isLocked: () => boolean,
): () => void {
  let time = 0
  let gesture = { along: 0, across: 0, hasTurned: null as boolean | null }
  const follow = (event: WheelEvent) => {
    const { deltaX, deltaY, timeStamp } = event
    const [along, across] = axis === 'x' ? [deltaX, deltaY] : [deltaY, deltaX]
    if (timeStamp - time >= pause) gesture = { along: 0, across: 0, hasTurned: null }
    time = timeStamp
    // With the control key the fan zooms, as with two fingers on a trackpad.
    if (isLocked() || event.ctrlKey) return

    gesture.along += along
    gesture.across += across
    if (Math.abs(along) <= Math.abs(across)) return
    const isClear = Math.abs(gesture.along) >= Math.max(slop, Math.abs(gesture.across))
    if (isClear) gesture.hasTurned ??= turner.turn(gesture.along)
    // Neither the list around nor the browser's history may follow as well; past the last page they do.
    if (gesture.hasTurned ?? turner.hasPage(along)) event.preventDefault()
  }
  root.addEventListener('wheel', follow, { passive: false })
  return () => root.removeEventListener('wheel', follow)
}
