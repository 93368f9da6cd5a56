/*
 * Runs requests through a host and the sandbox's world, with limits of 50 ms where a time-out is
 * wanted and 5000 ms where it must not come.
 */
import { afterEach, expect, test } from 'vitest'
import { transport } from '#platform'
import { startHost, world } from '#sandbox/testing.ts'

const url = `${world.address}/api/v1/a/me`
const headers = { authorization: 'device-1' }

// One test gives the host a `fetch` of its own; a newly started host keeps it from the next test.
afterEach(() => void startHost('android'))

test('a late head ends the request, a timely one does not', async () => {
  const letGo = await world.hold('/api/v1/a/me')
  await expect(transport(url, { headers, headTimeout: 50 })).rejects.toMatchObject({ name: 'TimeoutError' })
  await letGo()
  const answer = await transport(url, { headers, headTimeout: 5000, chunkTimeout: 5000 })
  expect(await answer.json()).toMatchObject({ code: 0 })
})

test('a body that stops half-way ends with a time-out, not with half an answer', async () => {
  const host = startHost('android')
  // The stream sends one piece and is never closed, so the second read runs into `chunkTimeout`.
  // Status 203 shows that it was this answer that came through.
  host.fetch = async () =>
    new Response(
      new ReadableStream({ start: (stream) => stream.enqueue(new TextEncoder().encode('{"code":')) }),
      { status: 203 },
    )
  const answer = await transport(url, { chunkTimeout: 50 })
  expect(answer.status).toBe(203)
  await expect(answer.text()).rejects.toThrow()
})

test('the caller can give up', async () => {
  await world.hold('/api/v1/a/me')
  const giveUp = new AbortController()
  const answer = transport(url, { headers, signal: giveUp.signal, headTimeout: 5000 })
  giveUp.abort()
  await expect(answer).rejects.toMatchObject({ name: 'AbortError' })
})
