/*
 * Loads a page with the channel script into a real frame, posts it a callback message and checks
 * what the page reports back.
 */
import { expect, test } from 'vitest'
import { withChannels } from './withChannels.ts'

// 'heard' is expected both times because the page's own handler always runs; only 'paid' depends
// on the channel script.
test.each([
  ['the app calls a page’s functions', true, ['paid', 'heard']],
  ['a page that holds another in a frame calls none of its functions', false, ['heard']],
])('%s', async (_, isAppFramed, answers) => {
  const heard: unknown[] = []
  const over = new AbortController()
  // The controller itself serves as the options object, since it has a `signal`; aborting it
  // removes the listener.
  addEventListener('message', ({ data }) => heard.push(data), over)
  const frame = document.createElement('iframe')
  frame.srcdoc = withChannels(
    `<script>say = (text) => parent.postMessage(text, '*'); onmessage = () => say('heard')</script>`,
    isAppFramed,
  )
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve))
  document.body.append(frame)
  await loaded
  frame.contentWindow!.postMessage({ callback: 'say', text: 'paid' }, '*')
  await expect.poll(() => heard).toEqual(answers)
  over.abort()
  frame.remove()
})
