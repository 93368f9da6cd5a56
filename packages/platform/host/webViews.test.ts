import { afterEach, expect, test, vi } from 'vitest'
import { world } from '#sandbox/testing.ts'
import { type WebView, webViews } from './webViews.ts'

let view: WebView
afterEach(() => view.dispose())

function open(url: string) {
  const events: string[] = []
  view = webViews.open(url, {
    onLoadStart: () => events.push('start'),
    onProgress: (progress) => events.push(`${progress}`),
    onHttpError: () => events.push('error'),
  })
  document.body.append(view.element)
  view.load()
  return events
}

const page = (body: string) => world.fault('/page', { body, type: 'text/html' })

test('shows itself once the page is there, and loads it anew without a trace in the history', async () => {
  await page('hello')
  const events = open(`${world.address}/page`)
  expect(view.element.style.visibility).toBe('hidden')
  await vi.waitFor(() => expect(events).toEqual(['start', '1']))
  expect(view.element.style.visibility).toBe('visible')

  const { length } = history
  view.stop()
  view.load()
  await vi.waitFor(() => expect(events).toEqual(['start', '1', 'start', '1']))
  expect(history.length).toBe(length)
  const referrers = (await world.requests('/page')).map(({ headers }) => headers.referer ?? null)
  expect(new Set(referrers)).toEqual(new Set([null]))
})

test.each([
  ['an answer that is an error', () => `${world.address}/nowhere`],
  ['a server that is not there', () => 'http://localhost:9/'],
])('tells of %s before it counts as loaded', async (_, url) => {
  const events = open(url())
  await vi.waitFor(() => expect(events).toEqual(['start', 'error', '1']))
})

test.each([
  'javascript:parent.document.title="run"',
  'data:text/html,<script>parent.document.title="run"</script>',
  'http://xinggang.example/',
  'not an address',
  '',
])('refuses %o', async (url) => {
  const events = open(url)
  expect(events).toEqual(['start', 'error'])
  expect(view.element.getAttribute('src')).toBeNull()
  expect(document.title).not.toBe('run')
})

test('the page can neither lead the app away nor reach into it', async () => {
  const told = new Promise((resolve) =>
    addEventListener('message', ({ data }) => resolve(data), { once: true }),
  )
  await page(`<script>
    const tries = [() => { top.location = 'about:blank' }, () => parent.document.title]
    parent.postMessage(tries.map((attempt) => { try { attempt(); return 'done' } catch { return 'refused' } }), '*')
  </script>`)
  // The same origin as the app, where the frame must not get its rights.
  open(world.address.replace(/^.*?(?=\/~)/, location.origin).concat('/page'))
  expect(await told).toEqual(['refused', 'refused'])
})
