import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { startHost } from '../../testing.ts'
import { lookOn } from './people.tsx'

test('a person answers for the phone, and changes what it replies', async () => {
  const host = startHost('android')
  const events: unknown[] = []
  host.listen('com.vendra.ad/callback', null, (event) => events.push((event as { name: string }).name))
  document.body.innerHTML = '<div id="root" style="height: 800px"></div>'
  lookOn(host)

  const scene = { scene: 4 }
  const granted = host.invoke('com.vendra.quillfern/permission_sdk', 'requestPermission', scene)
  await page.getByRole('button', { name: '拒绝' }).click()
  expect(await granted).toBe(false)
  expect(await host.invoke('com.vendra.quillfern/permission_sdk', 'isAlwaysDenied', scene)).toBe(true)

  await host.invoke('com.vendra.ad/main', 'loadRewardAd', { pos: 1 })
  await host.invoke('com.vendra.ad/main', 'showRewardAd', { pos: 1 })
  await page.getByRole('button', { name: '关闭' }).click()
  await expect.poll(() => events.slice(-2)).toEqual(['onSkippedVideo', 'onAdClose'])
  expect(events).not.toContain('onVideoComplete')

  await page.getByRole('button', { name: 'phone' }).click()
  await page.getByRole('button', { name: /loadRewardAd/ }).click()
  await page.getByRole('textbox', { name: 'Reply' }).fill('false')
  await page.getByRole('button', { name: 'Reply this from now on' }).click()
  expect(await host.invoke('com.vendra.ad/main', 'loadRewardAd', { pos: 1 })).toBe(false)
})
