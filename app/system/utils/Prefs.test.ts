import { beforeEach, expect, test } from 'vitest'
import { LocalSettings } from './LocalSettings.ts'
import { Prefs } from './Prefs.ts'

beforeEach(() => localStorage.clear())

test('keeps the kinds of values apart', async () => {
  expect(await Prefs.get('count', 'int', null)).toBe(null)
  await Prefs.setInt('count', 5)
  await Prefs.setString('text', '5')
  await Prefs.setBool('flag', false)
  expect(await Prefs.get('count', 'int', 0)).toBe(5)
  expect(await Prefs.get('text', 'string', null)).toBe('5')
  expect(await Prefs.get('flag', 'bool', true)).toBe(false)
  await expect(Prefs.get('count', 'bool', false)).rejects.toThrow(TypeError)
  await expect(Prefs.get('text', 'int', 0)).rejects.toThrow(TypeError)
})

test('removes what is there and says when nothing was', async () => {
  await Prefs.setBool('flag', true)
  expect([await Prefs.remove('flag'), await Prefs.containsKey('flag'), await Prefs.remove('flag')]).toEqual([
    true,
    false,
    false,
  ])
})

test('the consent flags are off on a fresh install, and a write is there for the next read', async () => {
  expect([await LocalSettings.isPrivacyVisible(), await LocalSettings.isAuthorized()]).toEqual([false, false])
  LocalSettings.setAuthorized(true)
  expect([await LocalSettings.isPrivacyVisible(), await LocalSettings.isAuthorized()]).toEqual([false, true])
})

test('what a full phone has no room for counts until the app ends, and is kept as soon as there is some', async () => {
  await Prefs.setString('text', 'a')
  for (let size = 2 ** 23; size >= 1; size /= 2) {
    try {
      localStorage.setItem(`full${size}`, 'x'.repeat(size))
    } catch {}
  }
  await Prefs.setString('text', '晚安，港湾')
  expect(await Prefs.get('text', 'string', null)).toBe('晚安，港湾')
  localStorage.clear()
  await Prefs.setString('text', '早安')
  expect(localStorage).toHaveLength(1)
  expect(await Prefs.get('text', 'string', null)).toBe('早安')
  await Prefs.remove('text')
  expect(await Prefs.containsKey('text')).toBe(false)
})
