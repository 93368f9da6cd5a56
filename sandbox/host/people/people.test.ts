/*
 * Plays the person before the simulated phone in a real browser: host calls stand in for the app,
 * and taps on buttons found by their names answer them. Each test starts its own host, replaces
 * the body with a fresh root and only then calls lookOn. That order matters, because lookOn
 * appends the phone to the body and a later replacement would remove it. Effects that come after a
 * timer or an event are polled for.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { localFiles } from '#platform'
import { startHost } from '../../testing.ts'
import { lookOn } from './people.tsx'

test('a person answers for the phone, and changes what it replies', async () => {
  const host = startHost('android')
  const events: unknown[] = []
  host.listen('com.vendra.ad/callback', null, (event) => events.push((event as { name: string }).name))
  document.body.innerHTML = '<div id="root" style="height: 800px"></div>'
  lookOn(host)

  const scene = { scene: 4 }
  // Not awaited yet: the promise stays open until the button below is tapped, so waiting here
  // would never end.
  const granted = host.invoke('com.vendra.quillfern/permission_sdk', 'requestPermission', scene)
  await page.getByRole('button', { name: '拒绝' }).click()
  expect(await granted).toBe(false)
  // The refusal is remembered for the scene, so the app can ask about it afterwards without a new
  // question.
  expect(await host.invoke('com.vendra.quillfern/permission_sdk', 'isAlwaysDenied', scene)).toBe(true)

  await host.invoke('com.vendra.ad/main', 'loadRewardAd', { pos: 1 })
  await host.invoke('com.vendra.ad/main', 'showRewardAd', { pos: 1 })
  await page.getByRole('button', { name: '关闭' }).click()
  // Only the last two events are compared, as loading and showing the ad may send others first.
  // Their order counts: skipped, then closed.
  await expect.poll(() => events.slice(-2)).toEqual(['onSkippedVideo', 'onAdClose'])
  expect(events).not.toContain('onVideoComplete')

  await page.getByRole('button', { name: 'phone' }).click()
  await page.getByRole('button', { name: /loadRewardAd/ }).click()
  // The box takes JSON, so this becomes the boolean false and not a text, which the strict
  // comparison below relies on.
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

  // The limit is two: the gull and the new photo fill it, so the tap on the lamp calls onTooMany
  // and adds nothing.
  const picked = host.imagePicker.pick({ max: 2, camera: true, onTooMany })
  await tap('goods-gull.webp')
  await tap('拍照')
  await tap('goods-lamp.webp')
  expect(onTooMany).toHaveBeenCalledOnce()
  // The pattern fixes only the beginning of the label, so the test doesn't depend on what follows
  // the word.
  await tap(/^完成/)
  const selected = (await picked)!
  expect(selected.map(({ name }) => name)).toEqual(['goods-gull.webp', 'IMG_1.jpg'])

  // The album opens with the earlier choice already marked. Tapping the gull again takes it out,
  // which leaves the photo alone.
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
  // Without exact, a name matches wherever the letter occurs in it, so other buttons could be
  // found as well.
  await page.getByRole('button', { name: 'g', exact: true }).click()
  await page.getByRole('button', { name: 'w', exact: true }).click()
  await expect.element(field).toHaveValue('gw')
  // Tapping the drawn keys must not take the focus from the field, or the keyboard would go away
  // after the first letter.
  await expect.element(field).toHaveFocus()

  // Back is used up by the open keyboard, so the app's own handler isn't called.
  host.pressBack()
  expect(host.keyboard.height()).toBe(0)
  expect(onBack).not.toHaveBeenCalled()
  // A field that already has the focus fires no focusin when tapped, so this depends on the
  // looker's click listener.
  await field.click()
  expect(host.keyboard.height()).toBe(270)
  await userEvent.tab()
  await expect.poll(() => host.keyboard.height()).toBe(0)
})

test('a tap that takes the focus from a field still arrives, though the page grows under it', async () => {
  const host = startHost('android')
  document.body.innerHTML =
    '<div id="root" style="height: 800px"><input aria-label="昵称"><button type="button" style="display: block">保存</button></div>'
  lookOn(host)
  const save = document.querySelector('button')!
  // Imitates a page that grows when the keyboard goes: the button jumps down by 300 pixels. If
  // that happened between press and release, the release would miss it and no click would arrive.
  host.keyboard.onChange((height) => {
    save.style.marginTop = height > 0 ? '0' : '300px'
  })
  const onClick = vi.fn()
  save.addEventListener('click', onClick)
  await page.getByRole('textbox', { name: '昵称' }).click()
  expect(host.keyboard.height()).toBe(270)
  // The 50 milliseconds between press and release give the looker's focusout timer time to run
  // while the pointer is still down.
  await page.getByRole('button', { name: '保存' }).click({ delay: 50 })
  await expect.poll(() => host.keyboard.height()).toBe(0)
  expect(onClick).toHaveBeenCalledOnce()
})

test('the phone rings with the voice, and shows the video of a call, that the app has stored', async () => {
  const host = startHost('android')
  document.body.innerHTML = '<div id="root" style="height: 800px"></div>'
  lookOn(host)
  const media = async (name: string) => (await fetch(`/~sandbox/media/${name}`)).blob()
  await localFiles.write('/support/voice', await media('lanlan-voice-1.mp3'))
  await localFiles.write('/support/picture', await media('lanlan-wallpaper.webp'))
  const alarm = { desc: '早安', localAlarmPath: '/support/voice', localImagePath: '/support/picture' }
  await host.invoke('com.vendra.quillfern/alarm_clock_manager', 'createOrUpdateAlarm', alarm)
  // The setting is JSON inside the JSON of data, so it is encoded on its own first.
  const setting = JSON.stringify({
    showEntity: { show_id: '7', show_name: '来电' },
    status: 1,
    target_phone_num: null,
  })
  const data = JSON.stringify({ setting, videoUrl: `${location.origin}/~sandbox/media/lanlan-call.mp4` })
  await host.invoke('com.vendra.callershow.channel', 'setCallerShow', { data })

  const playing = (tag: 'audio' | 'video') =>
    [...document.querySelectorAll('sandbox-phone')].some((phone) => {
      // The phone's elements lie in a shadow tree, which a query on the document doesn't enter. A
      // position above 0 shows that the file really plays; an element that is merely there
      // wouldn't count.
      const player = phone.shadowRoot?.querySelector<HTMLMediaElement>(tag)
      return player && !player.paused && player.currentTime > 0
    })
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
  // On a narrow window the open panel covers the phone.
  const press = async (key: string) => {
    for (const name of ['phone', key, 'phone']) await tap(name)
  }
  await press('Ring')
  await expect.poll(() => playing('audio')).toBe(true)
  await tap('停止')
  await expect.poll(() => playing('audio')).toBe(false)
  await press('Call')
  await expect.poll(() => playing('video')).toBe(true)
  await tap('拒绝')
  // The alarm that was stopped above is no longer switched on, so a second Ring finds nothing to
  // start and leaves a note.
  await press('Ring')
  await expect.element(page.getByText('No alarm is switched on')).toBeVisible()
})
