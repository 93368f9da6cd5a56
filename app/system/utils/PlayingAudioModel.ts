export const PlayStatus = {
  Idle: 'Idle',
  playing: 'playing',
  completed: 'completed',
  error: 'error',
} as const
export type PlayStatus = (typeof PlayStatus)[keyof typeof PlayStatus]

export class MediaInfo {
  readonly id: string | null
  readonly uri: string

  constructor({ id, uri }: { id: string | null; uri: string }) {
    this.id = id
    this.uri = uri
  }

  toString(): string {
    return `MediaInfo{id: ${this.id}, uri: ${this.uri}}`
  }
}

/** What plays or played last, and how far it came. */
export class PlayingAudioModel {
  static readonly #none = new PlayingAudioModel({
    mediaInfo: new MediaInfo({ id: '', uri: '' }),
    playStatus: PlayStatus.Idle,
  })

  readonly mediaInfo: MediaInfo
  readonly playStatus: PlayStatus

  constructor({ mediaInfo, playStatus }: Pick<PlayingAudioModel, 'mediaInfo' | 'playStatus'>) {
    this.mediaInfo = mediaInfo
    this.playStatus = playStatus
  }

  static none(): PlayingAudioModel {
    return PlayingAudioModel.#none
  }

  copy({
    mediaInfo = this.mediaInfo,
    playStatus = this.playStatus,
  }: Partial<PlayingAudioModel>): PlayingAudioModel {
    return new PlayingAudioModel({ mediaInfo, playStatus })
  }
}
