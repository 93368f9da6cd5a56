import { useLayoutEffect, useRef } from 'react'
import { AnimationController } from '#platform'
import { MathUtil } from '#system/utils/MathUtil.ts'

type Box = { readonly current: HTMLElement | null }

interface State {
  /** Also the oldest lines are drawn. */
  isWhole: boolean
  /** So much of its end lies under the answers. */
  covered: number
  /** The newest line. */
  at: number | null
}

/** What stays free below the newest line. */
const rest = 60

/** Opens a list at its end, follows each line that comes, and keeps its place when older ones appear above. */
export function useNewestInSight(list: Box, playing: Box, state: State): void {
  const last = useRef<(State & { height: number }) | null>(null)
  useLayoutEffect(() => {
    const box = list.current!
    const newest = playing.current?.lastElementChild as HTMLElement | null | undefined
    const { current: before } = last
    last.current = { ...state, height: box.scrollHeight }
    if (!before) {
      box.scrollTop = newest ? bottomOf(newest) - box.clientHeight : box.scrollHeight
      return
    }
    if (state.isWhole !== before.isWhole) box.scrollTop += box.scrollHeight - before.height
    const isNews = state.at !== before.at || state.covered !== before.covered
    if (newest && isNews) showWhole(box, newest, state.covered || rest)
  })
}

const bottomOf = (row: HTMLElement) => row.offsetTop + row.offsetHeight

/** Moves the list no more than it must: up to the row's upper edge, or down until its lower edge has `room` below it. */
function showWhole(list: HTMLElement, row: HTMLElement, room: number): void {
  const lowest = bottomOf(row) + room - list.clientHeight
  if (row.offsetTop < list.scrollTop) glideTo(list, row.offsetTop)
  else if (lowest > list.scrollTop) glideTo(list, lowest)
}

/** Scrolls in a fifth of a second, however far. */
function glideTo(list: HTMLElement, offset: number): void {
  const from = list.scrollTop
  const way = new AnimationController(200)
  way.addListener(() => {
    list.scrollTop = MathUtil.lerp(from, offset, way.value)
  })
  void way.forward()
}
