/*
 * Lays out three boxes of known heights in a real browser and compares their measured places, the
 * column's height and the box found at one point with figures worked out by hand.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { ColumnSuper } from './ColumnSuper.tsx'

const heights = [50, 60, 70]

// Each top is the one before plus that box's height plus the inner distance. With -20 that is 0,
// 50 - 20 = 30 and 30 + 60 - 20 = 70, ending at 140. With 10 and 5 it is 5, 65 and 135, ending at
// 135 + 70 + 5 = 210.
test.each([
  { inner: -20, outer: 0, invert: false, tops: [0, 30, 70], height: 140, onTop: '1' },
  { inner: -20, outer: 0, invert: true, tops: [0, 30, 70], height: 140, onTop: '0' },
  { inner: 10, outer: 5, invert: false, tops: [5, 65, 135], height: 210, onTop: '0' },
])('$inner between, $outer around', async ({ inner, outer, invert, tops, height, onTop }) => {
  // The null child must take no place; a wrapper around it would add one more inner distance to
  // the height.
  const { container } = await render(
    <ColumnSuper innerDistance={inner} outerDistance={outer} invert={invert}>
      {heights.map((each, at) => (
        <div key={each} data-at={at} style={{ width: 100, height: each }} />
      ))}
      {null}
    </ColumnSuper>,
  )
  const origin = container.getBoundingClientRect()
  const boxes = [...container.querySelectorAll('[data-at]')].map((child) => child.getBoundingClientRect())
  expect(boxes.map(({ y }) => y - origin.y)).toEqual(tops)
  expect(boxes[0].x - origin.x).toBe((origin.width - 100) / 2)
  expect(origin.height).toBe(height)
  // At 40 the first box (0 to 50) and the second (30 to 90) overlap when the distance is -20, so
  // the hit shows which lies on top. In the last row only the first box is there.
  const at = document.elementFromPoint(origin.x + origin.width / 2, origin.y + 40)
  expect(at?.getAttribute('data-at')).toBe(onTop)
})
