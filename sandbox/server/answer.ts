import type { Context } from 'hono'
import type { World } from './World.ts'

/** The server's envelope. Texts that begin with "media:" become the address of that sample file. */
export function ok(c: Context, data: unknown = null): Response {
  return envelope(c, 0, '', data)
}

export function refuse(c: Context, code: number, msg: string): Response {
  return envelope(c, code, msg, null)
}

/** A file that the server answers without an envelope. */
export function plain(c: Context, data: unknown): Response {
  return new Response(withMedia(c, data), { headers: { 'content-type': 'application/json; charset=utf-8' } })
}

/** The answer to a guest whose request takes an account. */
export const refuseGuest = (c: Context) => c.json({ code: 100402, msg: '请先登录', data: null }, 401)

function envelope(c: Context, code: number, msg: string, data: unknown): Response {
  return plain(c, { code, msg, data })
}

/** The JSON text of an answer, with addresses in place of the names of sample files. */
export function withMedia(c: Context, data: unknown): string {
  const { origin } = new URL(c.req.url)
  return JSON.stringify(data, (_, value) =>
    typeof value === 'string' && value.startsWith('media:')
      ? `${origin}/~sandbox/media/${value.slice(6)}`
      : value,
  )
}

/** The page of a list that the query asks for; pages start at 1, and 0 answers everything. */
export function pageOf<T>(c: Context, items: readonly T[], size = 10): T[] {
  const page = Number(c.req.query('page') ?? 1)
  return page === 0 ? [...items] : items.slice((page - 1) * size, page * size)
}

/** The form fields of a post, all as texts. */
export async function formOf(c: Context): Promise<Record<string, string>> {
  return Object.fromEntries(new URLSearchParams(await c.req.text()))
}

/** The full address of another path of this server. */
export function addressOf(c: Context, world: World, path: string): string {
  return `${new URL(c.req.url).origin}/~sandbox/${world.name}${path}`
}
