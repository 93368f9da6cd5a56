import { beforeEach, expect, test, vi } from 'vitest'
import { KToast } from '#common/ui/toast/KToast.ts'
import { localFiles } from '#platform'
import { K } from '#resources/lang/K.ts'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { host, startHost, world } from '#sandbox/testing.ts'
import { saveToAlbum } from './saveToAlbum.ts'

const channel = 'com.vendra.common.native_call'
const permission = 'com.vendra.quillfern/permission_sdk'
const sea = () => ({ url: `${world.address}/pictures/sea.webp` })
const told = vi.spyOn(KToast, 'show')

beforeEach(async () => {
  startHost('android')
  await world.fault('/pictures/sea.webp', { body: 'sea' })
  told.mockClear()
})

test('the album gets the file under its own ending, and the fan hears so', async () => {
  const seen: string[] = []
  host.answer(channel, 'saveAlbum', async (args) => {
    const [path] = args as [string]
    seen.push(path.slice(path.lastIndexOf('.')), await (await localFiles.read(path)).text())
    return true
  })
  expect(await saveToAlbum(sea())).toBe('saved')
  expect(await saveToAlbum({ content: new Blob(['card']), ending: '.png' }, { saved: '保存成功' })).toBe(
    'saved',
  )
  expect(seen).toEqual(['.webp', 'sea', '.png', 'card'])
  expect(told.mock.calls).toEqual([[K.alreadySavedToAlbum], ['保存成功']])
  expect(await localFiles.list('/tmp/album')).toEqual([])
})

test('without the permission nothing is fetched', async () => {
  host.answer(permission, 'check', () => false)
  host.answer(permission, 'request', () => 3)
  await world.reset()
  const url = `${world.address}/pictures/other.webp`
  expect(await saveToAlbum({ url }, { refused: '请开启权限' })).toBe('refused')
  expect(await world.requests('/pictures/other.webp')).toEqual([])
  expect(told.mock.calls).toEqual([['请开启权限']])
})

test.each([
  ['the phone says no', () => host.answer(channel, 'saveAlbum', () => false), sea],
  ['the phone says nothing', () => host.answer(channel, 'saveAlbum', () => null), sea],
  ['there is no such picture', () => {}, () => ({ url: `${world.address}/pictures/none.webp` })],
  ['the address is unsafe', () => {}, () => ({ url: 'http://xinggang.example/sea.webp' })],
  ['the file is gone', () => {}, () => ({ path: '/tmp/gone.png' })],
])('when %s, the fan hears of a failure', async (_, prepare, what) => {
  prepare()
  expect(await saveToAlbum(what())).toBe('failed')
  expect(told.mock.calls).toEqual([[K.save_failed]])
})

test('when the phone is full, the fan hears that', async () => {
  await fillPhone()
  await saveToAlbum({ url: `${world.address}/pictures/sea.webp?full` })
  expect(told.mock.calls).toEqual([[K.storage_full_tip]])
})
