/*
 * Drives `ImageButton` in a real browser with a press and release in one go, and steers the
 * animation by hand.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ImageButton } from './ImageButton.tsx'

test('however short a touch, the picture darkens fully and gets its light back', async () => {
  await render(
    <ImageButton label="澜澜私信" onTap={() => {}}>
      <i style={{ display: 'block', width: 50, height: 50 }} />
    </ImageButton>,
  )
  const button = page.getByRole('button').element()
  const light = () => getComputedStyle(button).filter
  for (const type of ['pointerdown', 'pointerup']) {
    // Both events come in one task, so the release finds the darkening barely begun and has to
    // wait for `finished`.
    button.dispatchEvent(new PointerEvent(type, { bubbles: true }))
  }
  const [darkening] = button.getAnimations()
  darkening.pause()
  // Just short of the 200 ms end, `finished` is still pending, so the reversal cannot have begun;
  // the brightness is about 0.8601.
  darkening.currentTime = 199.9
  expect(light()).toMatch(/^brightness\(0\.86/)
  darkening.play()
  await vi.waitFor(() => expect(light()).toBe('none'))
})
