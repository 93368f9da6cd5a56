import { media } from './media.ts'

let count = 0

/** The files of a post or topic, by the names of sample pictures and films. */
export function filesOf(names: readonly string[]) {
  return names.map((name) => {
    const isFilm = name.endsWith('.mp4')
    const path = media(isFilm ? name : `${name}.webp`)
    // Every star's film on stage has its picture under the name "video".
    const cover = isFilm ? media(name.replace(/-live\.mp4$/, '-video.webp').replace(/\.mp4$/, '.webp')) : ''
    return {
      id: ++count,
      file_path: path,
      process_path: isFilm ? path : '',
      cover_path: cover,
      type: isFilm ? 2 : 1,
    }
  })
}
export type PostFile = ReturnType<typeof filesOf>[number]
