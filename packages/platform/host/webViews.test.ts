/*
 * Opens web views in a real document on pages put up at the sandbox server, and checks what they
 * tell their listener. The open helper notes each callback as a string, so a test can compare the
 * whole sequence with its order. It leaves the view in a shared variable, which is taken down
 * after each test.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { world } from '#sandbox/testing.ts'
import { type WebView, type WebViewEvents, webViews } from './webViews.ts'

let view: WebView
afterEach(() => {
  view.dispose()
  view.element.remove()
})

function open(url: string, channels: readonly string[] = []) {
  const events: string[] = []
  const listener: WebViewEvents = {
    onLoadStart: () => events.push('start'),
    onProgress: (progress) => events.push(`${progress}`),
    onHttpError: () => events.push('error'),
    onAbort: () => events.push('abort'),
    onMessage: (channel, text) => events.push(`${channel}: ${text}`),
  }
  view = webViews.open(url, listener, { channels })
  // The frame must stand in the document before load, which takes it out and puts it back in its
  // place; without a parent that does nothing. load runs at once up to its first wait, so 'start'
  // is noted before events is returned.
  document.body.append(view.element)
  view.load()
  return events
}

const page = (body: string, path = '/page') => world.fault(path, { body, type: 'text/html' })

test('tells when the page is there, and loads it anew without a trace in the history', async () => {
  await page('hello')
  const events = open(`${world.address}/page`)
  await vi.waitFor(() => expect(events).toEqual(['start', '1']))

  const { length } = history
  view.stop()
  view.load()
  await vi.waitFor(() => expect(events).toEqual(['start', '1', 'start', '1']))
  // Both stop and load set the address while the frame is out of the document, so neither adds an
  // entry.
  expect(history.length).toBe(length)
  const referrers = (await world.requests('/page')).map(({ headers }) => headers.referer ?? null)
  expect(new Set(referrers)).toEqual(new Set([null]))
})

test('tells of an answer that is an error before it counts as loaded', async () => {
  const events = open(`${world.address}/nowhere`)
  await vi.waitFor(() => expect(events).toEqual(['start', 'error', '1']))
})

test('tells of a server that is not there, also where the frame never says "loaded"', async () => {
  // Capturing at the document stops the event before it gets to the frame, so the view's own
  // listener never runs and a load that waited for it would hang.
  const keepQuiet = (event: Event) => event.stopPropagation()
  document.addEventListener('load', keepQuiet, true)
  onTestFinished(() => document.removeEventListener('load', keepQuiet, true))
  const events = open('http://localhost:9/')
  await vi.waitFor(() => expect(events).toEqual(['start', 'abort', '1']))
})

test.each([
  'javascript:parent.document.title="run"',
  'data:text/html,<script>parent.document.title="run"</script>',
  'http://xinggang.example/',
  'not an address',
  '',
])('refuses %o', async (url) => {
  const events = open(url)
  // Needs no waiting: a refused address ends the load before its first wait and before the frame
  // gets a src.
  expect(events).toEqual(['start', 'abort'])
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

test('a page talks with the app from its first script on, and every letter arrives', async () => {
  // Quotes, a backslash, line breaks and a closing tag would break a text pasted into script
  // source.
  const text = `'"\\ \n\r\u2028</script>`
  await page(
    `<script>
      OnAsk = (answer) => Tell.postMessage(answer)
      Ask.postMessage('first')
    </script>`,
    '/pages/talk',
  )
  const events = open(`${world.address}/pages/talk`, ['Ask', 'Tell'])
  await vi.waitFor(() => expect(events).toContain('Ask: first'))
  view.call('OnAsk', text)
  await vi.waitFor(() => expect(events).toContain(`Tell: ${text}`))
})

test('neither another site that the page leads to nor another frame is heard', async () => {
  const posted: unknown[] = []
  const listen = ({ data }: MessageEvent) => posted.push(data.text)
  addEventListener('message', listen)
  const pay = (text: string) =>
    `<script>parent.postMessage({ channel: 'Pay', text: '${text}' }, '*')</script>`
  const elsewhere = world.address.replace(/^.*?(?=\/~)/, location.origin)
  await page(pay('from elsewhere'), '/elsewhere')
  await page(pay('from another frame'), '/other')
  // Any message sends this page on to the other origin. Its window stays the same, so only the
  // check of the origin can refuse what follows; the other frame is the reverse case, right in
  // origin but wrong in its window.
  await page(`${pay('own')}<script>onmessage = () => { location = '${elsewhere}/elsewhere' }</script>`)

  const events = open(`${world.address}/page`, ['Pay'])
  await vi.waitFor(() => expect(events).toContain('Pay: own'))
  view.call('leave', '')
  const other = document.createElement('iframe')
  other.src = `${world.address}/other`
  document.body.append(other)
  // Waits until own, elsewhere and other have all reached the window, since the filter below would
  // prove nothing sooner.
  await vi.waitFor(() => expect(posted).toHaveLength(3))
  expect(events.filter((event) => event.startsWith('Pay'))).toEqual(['Pay: own'])
  other.remove()
  removeEventListener('message', listen)
})
