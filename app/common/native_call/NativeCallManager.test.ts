/*
 * Drives the native call channel in both directions through the sandbox host. Calls from the host
 * reach handlers registered by name on one shared manager, and calls to the host come back as the
 * requested type or as null. `initialize` runs once, ahead of both tests.
 */
import { expect, test } from 'vitest'
import { boolean, HostError } from '#platform'
import { host } from '#sandbox/testing.ts'
import { settings } from '#settings'
import { NativeCallManager } from './NativeCallManager.ts'

const channel = 'com.vendra.common.native_call'
const manager = NativeCallManager.getInstance()
manager.initialize()

test('the host calls the app', async () => {
  const seen: unknown[][] = []
  // Registering a name again replaces its handler: this one would fail the test if it ran.
  manager.addRemoteMethod('note', () => expect.unreachable())
  manager.addRemoteMethod('note', (...args) => void seen.push(args))
  manager.addRemoteMethod('fail', async () => {
    throw new Error('out of tune')
  })

  expect(await host.call(channel, 'getContent', ['abc'])).toBe(`${settings.getContentPrefix}abc`)
  expect(await host.call(channel, 'note', null)).toBeNull()
  await host.call(channel, 'note', [])
  await host.call(channel, 'note', [1, 'b', null, {}, 5])
  // Five arguments get through; six answer null without reaching the handler, so `seen` keeps
  // three entries.
  expect(await host.call(channel, 'note', [1, 2, 3, 4, 5, 6])).toBeNull()
  expect(seen).toEqual([[], [], [1, 'b', null, {}, 5]])

  const refusal = (method: string, args: unknown) => expect(host.call(channel, method, args)).rejects
  await refusal('getContent', 'abc').toMatchObject({ code: '-1', message: 'args i not List' })
  await refusal('getContent', [7]).toMatchObject({ code: '-1' })
  await refusal('fail', []).toMatchObject({ code: '-1', message: 'out of tune', details: 'out of tune' })
  await refusal('unheard', []).toMatchObject({ notImplemented: true })
})

test('a call that fails in any way is null', async () => {
  const before = host.traffic.length
  expect(await manager.nativeCall(boolean, '')).toBeNull()
  expect(host.traffic).toHaveLength(before)

  host.answer(channel, 'broken', () => {
    throw new HostError('7', 'no')
  })
  host.answer(channel, 'text', () => 'true')
  host.answer(channel, 'fine', () => false)
  // The string 'true' is not converted to a boolean and gives null, while a real `false` stays
  // distinct from a failed call.
  const answers = ['unheard', 'broken', 'text', 'fine'].map((name) => manager.nativeCall(boolean, name))
  expect(await Promise.all(answers)).toEqual([null, null, null, false])
})
