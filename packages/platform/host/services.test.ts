import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type ConnectionKind, connection, hasHost, hostPort, links } from '#platform'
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
