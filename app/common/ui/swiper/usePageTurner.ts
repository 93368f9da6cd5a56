/*
 * Makes the PageTurner for a carousel and keeps it attached while the component is mounted.
 */
import type { UseEmblaCarouselType } from 'embla-carousel-react'
import { useLayoutEffect, useMemo, useRef } from 'react'
import { type PagerCallbacks, PageTurner } from './PageTurner.ts'

interface Options extends PagerCallbacks {
  axis?: 'x' | 'y'
  threshold?: number | null
}

/** Null until the carousel has measured its pages. */
export function usePageTurner(
  embla: UseEmblaCarouselType[1],
  { axis = 'x', threshold = null, ...callbacks }: Options,
): PageTurner | null {
  const latest = useRef<PagerCallbacks>(callbacks)
  useLayoutEffect(() => {
    latest.current = callbacks
  })
  // A new turner would forget a drag under way, so changed callbacks don't make one; they reach it
  // through the ref.
  const turner = useMemo(
    () => (embla ? new PageTurner(embla, axis, threshold, () => latest.current) : null),
    [embla, axis, threshold],
  )
  useLayoutEffect(() => turner?.attach(), [turner])
  return turner
}
