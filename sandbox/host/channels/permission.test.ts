import { expect, test, vi } from 'vitest'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { PermissionScene } from '#common/permission/PermissionScene.ts'
import { startHost } from '../../testing.ts'

test.each([
  ['startUp', undefined],
  ['alarm', '通知'],
  ['storage', '照片'],
] as const)('what an iPhone asks for %s', async (scene, name) => {
  const ask = vi.spyOn(startHost('ios'), 'ask')
  const manager = new PermissionManager()
  expect(await manager.request(PermissionScene[scene])).toBe(1)
  expect(await manager.request(PermissionScene[scene])).toBe(1)
  expect(ask.mock.calls.map(([{ text }]) => text)).toEqual(name ? [name] : [])
})
