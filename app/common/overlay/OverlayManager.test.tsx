import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { NavigatorView, rootNavigator } from '#platform'
import { OverlayManager } from './OverlayManager.ts'

test('what is shown twice is closed once, the older first', async () => {
  await render(<NavigatorView navigator={rootNavigator} />)
  OverlayManager.show({ key: 'ChatNotifyBar', builder: () => <p>older</p> })
  OverlayManager.show({ key: 'ChatNotifyBar', builder: () => <p>newer</p> })
  await expect.element(page.getByText('older')).toBeVisible()
  OverlayManager.close({ key: 'ChatNotifyBar' })
  await expect.element(page.getByText('older')).not.toBeInTheDocument()
  await expect.element(page.getByText('newer')).toBeVisible()

  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  OverlayManager.close({ key: 'nothing' })
  expect(error).toHaveBeenCalledWith(expect.stringContaining('不存在Overlay:nothing'))
  await expect.element(page.getByText('newer')).toBeVisible()
})
