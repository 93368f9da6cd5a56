import type { MediaFile } from '../../media/MediaFile.ts'
import { mediaFiles } from '../../media/media.ts'

const files = new Map(mediaFiles.map((file) => [file.file, file]))

/** A sample file; a name that isn't there is a mistake of ours, which shows when the server starts. */
export function sample(name: string): MediaFile {
  const file = files.get(name)
  if (!file) throw new Error(`There is no sample file "${name}".`)
  return file
}

/** What the server's answers turn into the file's address. */
export const media = (name: string) => `media:${sample(name).file}`

/** A star's pictures of these kinds, in the order they were made. */
export const picturesOf = (star: string, ...kinds: MediaFile['kind'][]) =>
  mediaFiles.filter((file) => file.star === star && kinds.includes(file.kind))
