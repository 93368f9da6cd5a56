import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type ConnectionKind, connection, hasHost, hostPort, imagePicker, keyboard, links } from '#platform'
import { startHost } from '#sandbox/testing.ts'

// The machine that tests may have no network.
const onLine = vi.spyOn(navigator, 'onLine', 'get')

beforeEach(() => {
  window.xinggang = undefined
  onLine.mockReturnValue(true)
})
afterEach(() => void startHost('android'))

test('without a host the browser serves, and nothing pretends to be a phone', async () => {
  expect(hasHost()).toBe(false)
  expect(() => hostPort()).toThrow('No phone is connected')
  expect(await connection.kind()).toBe('wifi')
  for (const url of ['javascript:alert(1)', 'http://xinggang.example/', 'not an address']) {
    expect(await links.open(url)).toBe(false)
  }
})

test('tells each change of the connection once', () => {
  const heard: ConnectionKind[] = []
  const stop = connection.onChange((kind) => heard.push(kind))
  const go = (isOnLine: boolean) => {
    onLine.mockReturnValue(isOnLine)
    window.dispatchEvent(new Event(isOnLine ? 'online' : 'offline'))
  }
  go(true)
  go(false)
  go(false)
  go(true)
  stop()
  go(false)
  expect(heard).toEqual(['none', 'wifi'])
})

test('the keyboard is what it covers, not a zoomed page; a page that the browser moved up rises less', () => {
  const heard: number[] = []
  const stop = keyboard.onChange((height) => heard.push(height))
  const view = visualViewport!
  const inset = () => document.documentElement.style.getPropertyValue('--inset-keyboard')
  const show = (height: number, scale = 1, offsetTop = 0) => {
    vi.spyOn(view, 'height', 'get').mockReturnValue(height)
    vi.spyOn(view, 'scale', 'get').mockReturnValue(scale)
    vi.spyOn(view, 'offsetTop', 'get').mockReturnValue(offsetTop)
    view.dispatchEvent(new Event('resize'))
  }
  show(innerHeight / 2, 2)
  expect(keyboard.height()).toBe(0)
  show(innerHeight - 300)
  expect(inset()).toBe('300px')
  show(innerHeight - 300, 1, 120)
  expect(inset()).toBe('180px')
  show(innerHeight)
  expect(inset()).toBe('0px')
  expect(heard).toEqual([300, 0])
  stop()
})

test("a browser's own files come on top of what was chosen, up to the limit", async () => {
  const choose = (...names: string[]) => {
    vi.spyOn(HTMLInputElement.prototype, 'showPicker').mockImplementationOnce(function (
      this: HTMLInputElement,
    ) {
      const files = new DataTransfer()
      for (const name of names) files.items.add(new File([name], name, { lastModified: 1 }))
      this.files = files.files
      this.dispatchEvent(new Event(names.length > 0 ? 'change' : 'cancel'))
    })
  }
  const onTooMany = vi.fn()
  choose('a.png', 'b.png')
  const selected = (await imagePicker.pick({ max: 3 }))!
  expect(await (await selected[1].read()).text()).toBe('b.png')

  choose('b.png', 'c.png', 'd.png')
  const all = await imagePicker.pick({ max: 3, selected, onTooMany })
  expect(all?.map(({ name }) => name)).toEqual(['a.png', 'b.png', 'c.png'])
  expect(onTooMany).toHaveBeenCalledOnce()

  choose()
  expect(await imagePicker.pick({ max: 3, selected })).toBeNull()
  // Nobody has tapped: the browser shows no dialog.
  expect(await imagePicker.pick({ max: 1 })).toBeNull()
  expect(document.querySelector('input[type=file]')).toBeNull()
})

test('an older Chromium tells of a choice that was given up only by the focus', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(
    'Mozilla/5.0 (Linux; Android 13; wv) Chrome/109.0.5414.86',
  )
  vi.spyOn(HTMLInputElement.prototype, 'showPicker').mockImplementationOnce(() => {})
  const picked = imagePicker.pick({ max: 1 })
  window.dispatchEvent(new Event('focus'))
  expect(await picked).toBeNull()
  expect(document.querySelector('input[type=file]')).toBeNull()
})
