import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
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

test('a person chooses pictures, in order and no more than asked for', async () => {
  const host = startHost('android')
  document.body.innerHTML = '<div id="root" style="height: 800px"></div>'
  lookOn(host)
  const onTooMany = vi.fn()
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).click()

  const picked = host.imagePicker.pick({ max: 2, camera: true, onTooMany })
  await tap('goods-gull.webp')
  await tap('拍照')
  await tap('goods-lamp.webp')
  expect(onTooMany).toHaveBeenCalledOnce()
  await tap(/^完成/)
  const selected = (await picked)!
  expect(selected.map(({ name }) => name)).toEqual(['goods-gull.webp', 'IMG_1.jpg'])

  const again = host.imagePicker.pick({ max: 2, selected })
  await tap('goods-gull.webp')
  await tap(/^完成/)
  expect((await again)?.map(({ name }) => name)).toEqual(['IMG_1.jpg'])
})

test('the keyboard comes with a field and types into it; back hides it and nothing else', async () => {
  const host = startHost('android')
  document.body.innerHTML = '<div id="root" style="height: 800px"><input aria-label="昵称"></div>'
  lookOn(host)
  const onBack = vi.fn(() => true)
  host.backButton.onBack(onBack)
  const field = page.getByRole('textbox', { name: '昵称' })
  await field.click()
  await page.getByRole('button', { name: 'g', exact: true }).click()
  await page.getByRole('button', { name: 'w', exact: true }).click()
  await expect.element(field).toHaveValue('gw')
  await expect.element(field).toHaveFocus()

  host.pressBack()
  expect(host.keyboard.height()).toBe(0)
  expect(onBack).not.toHaveBeenCalled()
  await field.click()
  expect(host.keyboard.height()).toBe(270)
  await userEvent.tab()
  await expect.poll(() => host.keyboard.height()).toBe(0)
})
