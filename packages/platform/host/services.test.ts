import { afterEach, beforeEach, expect, test } from 'vitest'
import { type ConnectionKind, connection, hasHost, hostPort, links } from '#platform'
import { startHost } from '#sandbox/testing.ts'

beforeEach(() => {
  window.xinggang = undefined
})
afterEach(() => void startHost('android'))

test('without a host the browser serves, and nothing pretends to be a phone', async () => {
  expect(hasHost()).toBe(false)
  expect(() => hostPort()).toThrow('No phone is connected')
  expect(await connection.kind()).toBe('wifi')
  expect(await links.open('javascript:alert(1)')).toBe(false)
})

test('tells each change of the connection once', () => {
  const heard: ConnectionKind[] = []
  const stop = connection.onChange((kind) => heard.push(kind))
  const go = (onLine: boolean) => {
    Object.defineProperty(navigator, 'onLine', { value: onLine, configurable: true })
    window.dispatchEvent(new Event(onLine ? 'online' : 'offline'))
  }
  go(true)
  go(false)
  go(false)
  go(true)
  stop()
  go(false)
  Reflect.deleteProperty(navigator, 'onLine')
  expect(heard).toEqual(['none', 'wifi'])
})
