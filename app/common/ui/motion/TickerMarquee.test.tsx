/*
 * Follows the marquee through five turns of three texts, tapping each as it appears, so that both
 * the order shown and the reported places are seen to wrap around.
 */
import { StrictMode } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { TickerMarquee } from './TickerMarquee.tsx'

test('texts take turns and start over; a tap tells which one it was', async () => {
  const onChange = vi.fn()
  // StrictMode mounts effects twice in development; a timer surviving the first cleanup would make
  // texts skip.
  const screen = await render(
    <StrictMode>
      <TickerMarquee texts={['一', '二', '三']} duration={0.3} itemDuration={20} onChange={onChange} />
    </StrictMode>,
  )
  // The leaving button is aria-hidden, so the role finds only the entering one.
  const shown = () => screen.getByRole('button').element().textContent
  const seen: (string | null)[] = []
  while (seen.length < 5) {
    await vi.waitFor(() => expect(shown()).not.toBe(seen.at(-1)), { interval: 10 })
    seen.push(shown())
    screen
      .getByRole('button')
      .element()
      .dispatchEvent(new MouseEvent('click', { bubbles: true }))
  }
  expect(seen).toEqual(['一', '二', '三', '一', '二'])
  expect(onChange.mock.calls.flat()).toEqual([0, 1, 2, 0, 1])
})
