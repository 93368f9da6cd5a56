/*
 * Serves the media files, the control routes and any number of separate worlds from one Hono app.
 * A world is made on first use and has its own inner server, on which the areas register their
 * routes. A request for a world loses its prefix, is logged, may meet a planted fault, and
 * otherwise goes on to that inner server. Order of registration matters: the media and control
 * routes come before the catch-all, which would match their paths too.
 */
import { readFile } from 'node:fs/promises'
import { basename, extname, join, normalize } from 'node:path'
import { fileURLToPath } from 'node:url'
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { refuse, refuseGuest } from './answer.ts'
import { areas } from './areas/areas.ts'
import { type Fault, World } from './World.ts'
import { withChannels } from './withChannels.ts'

const mediaFolder = fileURLToPath(new URL('../media/files/', import.meta.url))
const mediaTypes: Record<string, string> = {
  '.webp': 'image/webp',
  '.mp4': 'video/mp4',
  '.mp3': 'audio/mpeg',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.ts': 'video/mp2t',
  '.json': 'application/json',
}

/** So many of a world's requests are remembered. */
const remembered = 1000

/** Every server that the app talks to, in as many worlds as are asked for: /~sandbox/<world>/... */
export function createSandboxServer(): Hono {
  const worlds = new Map<string, { world: World; server: Hono }>()
  const app = new Hono()
  app.use(
    cors({
      // Echoes the caller's origin instead of sending a wildcard.
      origin: (origin) => origin,
      allowHeaders: ['authorization', 'content-type', 'range'],
      exposeHeaders: ['x-text-message'],
      maxAge: 600,
    }),
  )

  // Comes first because `media` would otherwise be taken for the name of a world.
  app.get('/~sandbox/media/*', (c) =>
    sendMedia(c.req.path.slice('/~sandbox/media/'.length), c.req.header('range')),
  )

  // Control requests are answered here and never reach the catch-all, so they don't appear in the
  // log they read.
  app.get('/~sandbox/:world/control/requests', (c) => c.json(enter(c.req.param('world')).world.requests))
  app.post('/~sandbox/:world/control/faults', async (c) => {
    enter(c.req.param('world')).world.faults.push((await c.req.json()) as Fault)
    return c.body(null, 204)
  })
  app.delete('/~sandbox/:world/control/faults', (c) => {
    const { world } = enter(c.req.param('world'))
    // Lets held requests go before the faults are dropped, so clearing the faults leaves none of
    // them waiting.
    world.letGo()
    world.faults = []
    return c.body(null, 204)
  })
  app.post('/~sandbox/:world/control/held', (c) => {
    enter(c.req.param('world')).world.letGo()
    return c.body(null, 204)
  })
  /** Empties the log of requests, or with `?all` makes the whole world new. */
  app.delete('/~sandbox/:world', (c) => {
    const name = c.req.param('world')
    // A deleted world is built afresh by the next `enter`. Without `?all` the log array is emptied
    // in place, and the world keeps its faults and other state.
    if (c.req.query('all') !== undefined) worlds.delete(name)
    else enter(name).world.requests.length = 0
    return c.body(null, 204)
  })

  app.use('/~sandbox/:world/:kind{games|pages}/*', async (c, next) => {
    // The inner answer must exist before its type can be checked. Only HTML is rewritten; passing
    // the old response as the second argument keeps its status and headers.
    await next()
    const isPage = c.res.headers.get('content-type')?.startsWith('text/html')
    // The tests hold the app itself in a frame.
    if (isPage) c.res = new Response(withChannels(await c.res.text(), 'VITEST' in process.env), c.res)
  })

  app.all('/~sandbox/:world/*', async (c) => {
    const { world, server } = enter(c.req.param('world'))
    const url = new URL(c.req.url)
    // /~sandbox/a/api/x becomes /api/x, the form in which areas register routes and faults name
    // their paths.
    url.pathname = url.pathname.slice(`/~sandbox/${world.name}`.length)
    // A Request with GET or HEAD may not carry a body. For other methods the bytes are read once
    // and then serve both the log and the forwarded request.
    const body = /^(GET|HEAD)$/.test(c.req.method) ? null : await c.req.arrayBuffer()
    const headers = Object.fromEntries(c.req.raw.headers)
    // Logged before any fault is applied, so a request that is refused or held is recorded as
    // well.
    world.requests.push({
      method: c.req.method,
      path: url.pathname,
      query: [...url.searchParams],
      body: body ? new TextDecoder().decode(body) : '',
      headers,
    })
    if (world.requests.length > remembered) world.requests.shift()

    // The fault added last wins. One without a method matches any, one without `times` never runs
    // out, and one whose `times` has reached 0 is passed over.
    const fault = world.faults.findLast(({ path, method, times }) => {
      return path === url.pathname && (method ?? c.req.method) === c.req.method && times !== 0
    })
    const act = () => server.fetch(new Request(url, { method: c.req.method, headers, body }))
    if (fault) {
      if (fault.times !== undefined) fault.times--
      // The request takes effect in the world although its answer is dropped, as when a connection
      // fails after the server has done its work.
      if (fault.acts) await act()
      if (fault.held) await world.hold()
      if (fault.code !== undefined) return refuse(c, fault.code, fault.msg ?? '')
      if (fault.status !== undefined || fault.body !== undefined) {
        const { status = 200, type = 'text/plain;charset=UTF-8' } = fault
        // The Response constructor throws if one of these statuses comes with a body, even an
        // empty string.
        const isBodiless = status === 204 || status === 304
        return new Response(isBodiless ? null : (fault.body ?? ''), {
          status,
          headers: { 'content-type': type },
        })
      }
    }
    return act()
  })
  return app

  // Creates a world on first mention, even when a control route is what mentions it.
  function enter(name: string) {
    let entered = worlds.get(name)
    if (!entered) {
      const world = new World(name)
      const server = new Hono()
      // Both guards are registered before the areas, so they run ahead of the areas' handlers.
      // Under `u` a fan without an account is refused; under `a` the result of `fan` is not looked
      // at.
      server.use('/api/:version/u/*', async (c, next) => {
        if (world.fan(c).isAccount) return next()
        return refuseGuest(c)
      })
      server.use('/api/:version/a/*', async (c, next) => {
        world.fan(c)
        return next()
      })
      for (const area of areas) area(server, world)
      entered = { world, server }
      worlds.set(name, entered)
    }
    return entered
  }
}

async function sendMedia(name: string, range: string | undefined): Promise<Response> {
  // Normalizing from a leading slash drops any `..` that would climb higher: /../../a.webp becomes
  // /a.webp, which is then joined to the folder.
  const path = join(mediaFolder, normalize(`/${decodeURIComponent(name)}`))
  // A failed read, for a missing file or a folder alike, ends as a 404.
  const bytes = await readFile(path).catch(() => null)
  if (!bytes || basename(path).startsWith('.')) return new Response('', { status: 404 })
  const headers = {
    'content-type': mediaTypes[extname(path)] ?? 'application/octet-stream',
    'accept-ranges': 'bytes',
    // A HEAD has no body that could tell it.
    'content-length': String(bytes.length),
    'cache-control': 'public, max-age=3600',
  }
  // Only a single range with a start is understood; anything else, such as bytes=-500, gets the
  // whole file with status 200.
  const [, from, to] = range?.match(/^bytes=(\d+)-(\d*)$/) ?? []
  if (from === undefined) return new Response(new Uint8Array(bytes), { headers })
  const start = Number(from)
  // Both ends are inclusive. For 1000 bytes, bytes=900- gives 900 to 999, a length of 100, and an
  // end past the file is cut to 999. A start of 1000 lies beyond that and gets a 416.
  const end = Math.min(to ? Number(to) : bytes.length - 1, bytes.length - 1)
  if (start > end) {
    return new Response('', { status: 416, headers: { 'content-range': `bytes */${bytes.length}` } })
  }
  return new Response(new Uint8Array(bytes.subarray(start, end + 1)), {
    status: 206,
    headers: {
      ...headers,
      'content-length': String(end + 1 - start),
      'content-range': `bytes ${start}-${end}/${bytes.length}`,
    },
  })
}
