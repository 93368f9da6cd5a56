/*
 * Checks the exact answers that campaign pages get, by calling the listener's answer function
 * directly. A sandbox host plays the native side and a test server supplies the pictures, so a
 * test scripts a native reply or a served body, asks on a channel and compares the text. Before
 * each test the host starts as Android and one good picture is served.
 */
import { beforeEach, expect, test } from 'vitest'
import type { EntryHandle } from '#platform'
import { host, startHost, world } from '#sandbox/testing.ts'
import { activityPageListener } from './activityPageListener.ts'

const native = 'com.vendra.common.native_call'
const permission = 'com.vendra.quillfern/permission_sdk'
/**
 * The answers tested here ignore their page, so an empty object will do.
 */
const page = {} as EntryHandle
const ask = (channel: string, message = '') => activityPageListener().func(page, channel, message)

beforeEach(async () => {
  startHost('android')
  await world.fault('/pictures/sea.webp', { body: 'sea' })
})

test('saves a picture of the web, or says in the fixed words why not', async () => {
  const save = (url: string) => ask('SavePicToAlbum', url)
  const sea = `${world.address}/pictures/sea.webp`
  expect(await save(sea)).toBe('{"code":"200","ret":"0"}')
  expect(await save(`${world.address}/pictures/none.webp`)).toBe('{"code":"200","ret":"1"}')
  host.answer(native, 'saveAlbum', () => false)
  expect(await save(sea)).toBe('{"code":"200","ret":"1"}')

  host.answer(permission, 'check', () => false)
  host.answer(permission, 'request', () => 3)
  expect(await save(sea)).toBe("{code:10002,ret:{'No Permisiion'}}")
  // Emptying the recorded calls lets the last check prove that a bad address is refused before any
  // permission is asked for.
  host.traffic.length = 0
  for (const url of ['', '   ', 'http://xinggang.example/sea.webp', 'file:///sea.webp']) {
    expect(await save(url)).toBe("{code:10001,ret:{'url wrong!'}}")
  }
  expect(host.calls(permission)).toEqual([])
})

// Rows hold the name, the served body and the endings of the paths handed to `saveAlbum`. `['']`
// means saved without an ending, `[]` means never handed over.
test.each([
  ['party.GIF', 'GIF89a', ['.GIF']],
  ['party.html', 'Welcome! <script>steal()</script>', ['']],
  ['party.svg', '<svg><script>steal()</script></svg>', []],
  ['party', '\n<script>steal()</script>', []],
])('%s, which a page wants to have saved, can be no page of the app', async (name, body, endings) => {
  await world.fault(`/pictures/${name}`, { body })
  await ask('SavePicToAlbum', `${world.address}/pictures/${name}`)
  const saved = host.calls(native, 'saveAlbum').map(({ args }) => (args as [string])[0])
  // Cuts everything through the last name, so `/x/abc.GIF` leaves `.GIF` and `/x/abc` leaves an
  // empty text.
  expect(saved.map((path) => path.replace(/^.*\/\w+/, ''))).toEqual(endings)
})

test('tells what phone and app it is on', async () => {
  expect(Object.keys(JSON.parse((await ask('AllActivityAnswerGetappinfo'))!))).toEqual([
    ...['code', 'xaid', 'brand', 'aid', 'ver', 'os', 'deviceModel', 'ch'],
  ])
  startHost('ios')
  const onIphone = JSON.parse((await ask('AllActivityAnswerGetappinfo'))!)
  expect(onIphone).toMatchObject({ code: '200', os: 'ios' })
  expect(onIphone).not.toHaveProperty('xaid')
  expect(await ask('GetUserInfo')).toBe('{code:404,ret:{}}')
})
