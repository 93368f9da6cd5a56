import { expect, test } from 'vitest'
import { host } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { SystemPushManager } from './SystemPushManager.ts'

test('a click on a notification becomes an event; what is malformed does not', async () => {
  const channel = 'com.vendra.common.native_call'
  const heard: unknown[] = []
  EasyEvents.register('systemPush', { valueListener: ({ payload }) => heard.push(payload) })
  await new SystemPushManager().init()
  expect(host.calls(channel, 'systemPushInit')).toHaveLength(1)

  const push = (...args: unknown[]) => host.call(channel, 'systemPushNotify', args)
  await push(1, { id: '7' })
  await push(2, {})
  expect(await push(3, { id: '7' })).toBeNull()
  await expect(push(2, { id: 7 })).rejects.toMatchObject({ code: '-1' })
  expect(heard).toEqual([
    { trigger: 'clickNotifyOnClose', param: { id: '7' } },
    { trigger: 'clickNotifyOnRun', param: {} },
  ])
})
