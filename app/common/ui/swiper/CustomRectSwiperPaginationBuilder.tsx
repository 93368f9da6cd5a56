/**
 * Draws a row of marks, one per page, and gives the active one its own size and colour. The row is
 * hidden from screen readers and holds no state: the caller passes the current index.
 */
interface Size {
  width: number
  height: number
}

interface Props {
  itemCount: number
  activeIndex: number
  activeColor: string
  color: string
  activeSize: Size
  size: Size
  /** Gap between two marks. */
  space: number
  radius: number
}

/** One small bar for each page of a carousel. */
export function CustomRectSwiperPaginationBuilder({
  itemCount,
  activeIndex,
  activeColor,
  color,
  activeSize,
  size,
  space,
  radius,
}: Props) {
  // Twenty pass, 21 warn; the bars are drawn either way.
  if (itemCount > 20)
    console.warn(`${itemCount} pages are too many for bars; show them as a fraction instead`)
  return (
    <div style={{ display: 'flex', gap: space, alignItems: 'center', width: 'min-content' }} aria-hidden>
      {[...Array(itemCount).keys()].map((index) => {
        // An index outside the pages leaves no mark active.
        const isActive = index === activeIndex
        const style = { ...(isActive ? activeSize : size), background: isActive ? activeColor : color }
        return <span key={`pagination_${index}`} style={{ flex: 'none', borderRadius: radius, ...style }} />
      })}
    </div>
  )
}
