/*
 * Lays any kind of items out as a horizontal strip in a titled frame. The caller's `card` draws
 * each item, so the strip knows nothing of their type and handles just the count, the margins and
 * the gaps.
 */
import type { ReactNode } from 'react'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { FrameWidget } from './FrameWidget.tsx'

interface Props<T> {
  title: string
  height?: number
  /** As of `FrameWidget`. */
  isOpen?: boolean
  items: readonly T[] | null
  card: (item: T, index: number) => ReactNode
  marginLeft?: number
  separator?: number
}

/** Cards side by side under a title; nothing where there are none. */
export function StripPanel<T>(props: Props<T>) {
  const { title, height = 270, isOpen, items, card, marginLeft = 13, separator = 4 } = props
  // Null and an empty list end alike: the frame goes too, so no title stands over an empty strip.
  if (!items?.length) return null
  return (
    <FrameWidget title={title} height={height} isOpen={isOpen}>
      <ListViewWithMargin
        itemCount={items.length}
        itemBuilder={(index) => card(items[index], index)}
        marginLeft={marginLeft}
        marginRight={13}
        separator={separator}
      />
    </FrameWidget>
  )
}
