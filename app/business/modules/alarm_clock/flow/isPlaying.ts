import type { AudioPlayer } from '#system/utils/AudioPlayer.ts'

/** The same voice under another alarm is another thing. */
export function isPlaying(player: AudioPlayer, mediaId: string | null, uri: string | null): boolean {
  const media = player.model?.mediaInfo
  return player.isPlaying && media?.id === mediaId && media.uri === uri
}
