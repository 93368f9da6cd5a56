import { expect, test, vi } from 'vitest'
import { host } from '../testing.ts'

class Row {
  get table() {
    return 'store'
  }
}

test.each([
  ['a map', new Map([[1, 'a']])],
  ['a date', new Date()],
  ['getters', new Row()],
  ['nothing in a list', [undefined]],
  ['no number', { count: Number.NaN }],
])('%s on a channel is an error that no catch hides, to the phone and back', async (_, value) => {
  const report = vi.spyOn(window, 'reportError').mockImplementation(() => {})
  host.answer('own', 'method', () => 'fine')
  expect(await host.invoke('own', 'method', { value })).toBe('fine')
  expect(report).toHaveBeenCalledOnce()
  host.answer('own', 'method', () => value)
  await host.invoke('own', 'method', { list: [1, 'a', true, null] })
  expect(report).toHaveBeenCalledTimes(2)
  report.mockRestore()
})
