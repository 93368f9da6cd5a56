import type { StarKey } from './stars.ts'

export type MediaKind =
  | 'avatar'
  | 'portrait'
  | 'cover' // 16:9, the first frame of a film
  | 'call' // 9:16, the first frame of a caller show
  | 'wallpaper'
  | 'view' // a wallpaper without the star
  | 'banner'
  | 'toy'
  | 'goods'
  | 'welfare'
  | 'energy'
  | 'post'
  | 'film'
  | 'callFilm'
  | 'stream' // an HLS list
  | 'segment'
  | 'voice'

/** One file below `files/`; what a file doesn't have is null. */
export interface MediaFile {
  readonly file: string
  readonly kind: MediaKind
  readonly star: StarKey | null
  /** The picture a film begins with. */
  readonly cover: string | null
  /** What a voice says. */
  readonly text: string | null
  readonly width: number | null
  readonly height: number | null
  /** In seconds. */
  readonly duration: number | null
  readonly bytes: number
  readonly md5: string
}
