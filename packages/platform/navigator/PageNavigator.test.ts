/*
 * Drives a real navigator without a view. As nobody listens to it, entries enter and leave at
 * once, so a test can look at the top, the ended lives or the observers' calls right after a push
 * or pop. Only `closed` is a promise and has to be awaited. Tests that need pages to start from
 * get them from one helper, and the last name given is on top.
 */
import { expect, test, vi } from 'vitest'
import type { EntryHandle } from './contract.ts'
import type { Life } from './Life.ts'
import { PageNavigator } from './PageNavigator.ts'

/** A navigator with named pages, and the ends of their lives. */
function stackOf(...names: string[]) {
  const navigator = new PageNavigator()
  const ended: string[] = []
  const mark = (name: string) => (life: Life) => {
    life.onEnd(() => ended.push(name))
    return name
  }
  const push = (name: string, options = {}) => navigator.push(mark(name), { name, ...options })
  const pages = names.map((name) => push(name))
  return { navigator, ended, push, pages }
}

test('every way to leave settles the opener and ends the life once', async () => {
  const { navigator, ended, push, pages } = stackOf('a', 'b')
  const results = pages.map((page) => page.closed)

  navigator.pop('from b')
  // Only 'a' is left, so this pop is refused and its result is lost: 'a' later settles with null,
  // not with this text.
  navigator.pop('the last page stays')
  expect(navigator.top?.name).toBe('a')

  const c = push('c', { replace: true })
  expect(ended).toEqual(['b', 'a'])
  push('d')
  const e = push('e', { clear: true })
  expect(ended).toEqual(['b', 'a', 'c', 'd'])
  expect(navigator.canPop).toBe(false)

  c.close('too late')
  e.close('the last page stays')
  expect(navigator.top?.name).toBe('e')
  // The promise of 'e' isn't awaited: its close was refused, so it stays pending.
  expect(await Promise.all([...results, c.closed])).toEqual([null, 'from b', null])
  expect(ended).toHaveLength(4)
})

test('a handle closes its own entry, wherever it stands', async () => {
  const { navigator, push } = stackOf('a')
  const dialog = navigator.dialog(() => 'busy')
  push('b')
  dialog.close()
  expect(navigator.top?.name).toBe('b')
  expect(await dialog.closed).toBeNull()
  navigator.pop()
  expect(navigator.top?.name).toBe('a')
})

test('pops to a name, and to the first page when none has it', () => {
  const { navigator, push } = stackOf('a', 'b', 'c', 'd')
  navigator.dialog(() => 'above')
  navigator.popUntil('b')
  expect(navigator.top?.name).toBe('b')
  push('c')
  navigator.popUntil('nowhere')
  expect(navigator.top?.name).toBe('a')
})

test('a system back asks the entry, a plain pop does not', () => {
  const { navigator } = stackOf('a')
  const ask = vi.fn(() => 'stay' as const)
  navigator.dialog(() => 'stays', { onLeave: ask })
  // True although the dialog stays: the question used up the back, so the host must not leave the
  // app.
  expect(navigator.back()).toBe(true)
  expect(navigator.top?.kind).toBe('dialog')
  navigator.pop()
  expect(navigator.top?.kind).toBe('page')

  // Closing itself while it is asked must not cost the page below.
  const acting: EntryHandle = navigator.push(() => 'acts', {
    onLeave() {
      acting.close()
      return 'leave'
    },
  })
  expect(navigator.back()).toBe(true)
  expect(navigator.top?.name).toBe('a')
  expect(navigator.back()).toBe(false)
  expect(ask).toHaveBeenCalledOnce()
})

test('observers hear pushes and pops with both names, and may leave meanwhile', () => {
  const { navigator, push } = stackOf('a')
  const heard: string[] = []
  const stop = navigator.observe({
    didPush: (entry, previous) => {
      heard.push(`first ${previous?.name} > ${entry.name}`)
      // Leaving inside the call mustn't make the loop skip the next observer, which still hears 'a
      // > b'.
      stop()
    },
  })
  navigator.observe({
    didPush: (entry, previous) => heard.push(`${previous?.name} > ${entry.name}`),
    didPop: (entry, previous) => heard.push(`${previous?.name} < ${entry.name}`),
  })
  push('b')
  const dialog = navigator.dialog(() => 'x', { name: 'dialog' })
  dialog.close()
  push('c', { replace: true })
  navigator.pop()
  // The replacement of 'b' by 'c' is missing, since it isn't announced; the pop of 'c' then names
  // 'a', which lies below it.
  expect(heard).toEqual(['first a > b', 'a > b', 'b > dialog', 'b < dialog', 'a < c'])
})

test('only an opaque page covers, and a page passed on the way down never shows', () => {
  const navigator = new PageNavigator()
  const told: string[] = []
  const page = (name: string) => (life: Life) => {
    life.onCover(() => told.push(`${name} covered`))
    life.onUncover(() => told.push(`${name} uncovered`))
    return name
  }
  navigator.push(page('a'))
  navigator.dialog(() => 'dialog').close()
  navigator.push(() => 'guide', { seeThrough: true }).close()
  expect(told).toEqual([])
  navigator.push(page('b'))
  navigator.push(page('c'))
  // 'c' and 'b' go in one sweep and covering is worked out only after it, so 'b' is never
  // uncovered.
  navigator.popToFirst()
  expect(told).toEqual(['a covered', 'b covered', 'a uncovered'])
})

test('the status bar looks as the top page wants it, and is told only of changes', () => {
  const looks: string[] = []
  const navigator = new PageNavigator((style) => looks.push(style))
  navigator.push(() => 'a')
  navigator.setStatusBarStyle('light')
  navigator.setStatusBarStyle('light')
  navigator.push(() => 'b')
  navigator.dialog(() => 'dialog').close()
  navigator.pop()
  navigator.push(() => 'c')
  navigator.dialog(() => 'picture', { statusBarStyle: 'light' }).close()
  // In turn: 'a', its change to light, 'b', the return to 'a', 'c', the picture, the return to
  // 'c'. The repeated light and the plain dialog add nothing.
  expect(looks).toEqual(['dark', 'light', 'dark', 'light', 'dark', 'light', 'dark'])
})

test('a page that fails to open is not left behind', () => {
  const { navigator } = stackOf('a')
  const open = () =>
    navigator.push(() => {
      // Thrown while the entry already is on the stack, so `push` has to take it off again before
      // the error reaches the caller.
      throw new Error('no such star')
    })
  expect(open).toThrow('no such star')
  expect(navigator.top?.name).toBe('a')
})
