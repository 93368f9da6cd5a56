import { fileEndingOf } from '#platform'
import { MD5Utils } from '#system/utils/MD5Utils.ts'

/** The cache's own file, beside the videos. */
export const indexName = 'video_cache.dat'

/** Where in the cache's folder a video lies: at its address's path. Null for an address that has no place there. */
export function cachedPath(url: string): string | null {
  if (!URL.canParse(url)) return null
  // A parsed path holds no ".." any more, also no percent-encoded one.
  const { protocol, pathname } = new URL(url)
  const names = pathname.split('/').filter((name) => name !== '')
  const [first = indexName] = names
  if (!/^https?:$/.test(protocol) || first.toLowerCase() === indexName) return null
  return /\/\.m3u8$/i.test(pathname) ? null : names.map(fileName).join('/')
}

/** A name that no file system finds too long. */
export function fileName(name: string): string {
  if (name.length <= 200) return name
  return MD5Utils.generateMd5(name) + fileEndingOf(name)
}
