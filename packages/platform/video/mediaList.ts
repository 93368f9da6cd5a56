import { localFiles } from '../files/localFiles.ts'
import type { VideoSource } from './contract.ts'

export function isMediaList(source: VideoSource): boolean {
  return /\.m3u8$/i.test(source.kind === 'file' ? source.path : new URL(source.url).pathname)
}

/**
 * Addresses under which a stored media list plays: its own, then those of its segments. Only what lies in the folder
 * beside the list, which has its name, belongs to it.
 */
export async function playableList(path: string): Promise<string[]> {
  const folder = `${path.replace(/\.m3u8$/i, '')}/`
  const segments = new Map<string, string>()
  const lines = (await (await localFiles.read(path)).text()).split(/\r\n?|\n/)
  for (const line of lines) {
    if (line.startsWith(folder) && !line.includes('/../') && !segments.has(line)) {
      segments.set(line, await localFiles.url(line))
    }
  }
  const list = lines.map((line) => segments.get(line) ?? line).join('\n')
  const address = URL.createObjectURL(new Blob([list], { type: 'application/vnd.apple.mpegurl' }))
  return [address, ...segments.values()]
}
