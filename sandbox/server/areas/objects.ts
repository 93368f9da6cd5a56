import type { Area } from '../World.ts'

const newObjects = () => new Map<string, { type: string; bytes: ArrayBuffer }>()

/** The object store: what the phone uploads under a path that the server gave out. */
export const objects: Area = (server, world) => {
  server.put('/objects/*', async (c) => {
    const type = c.req.header('content-type') ?? 'application/octet-stream'
    world.state(newObjects).set(c.req.path, { type, bytes: await c.req.arrayBuffer() })
    return c.body(null, 204)
  })
  server.get('/objects/*', (c) => {
    const object = world.state(newObjects).get(c.req.path)
    if (!object) return c.notFound()
    return new Response(object.bytes, { headers: { 'content-type': object.type } })
  })
}
