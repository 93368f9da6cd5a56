import type { AlarmClock } from '#business/bean/alarm/AlarmClock.ts'
import type { AudioPlayer } from '#system/utils/AudioPlayer.ts'

/** The same voice under another alarm is another thing. */
export function isPlaying({ id, alarmUrl }: AlarmClock, player: AudioPlayer): boolean {
  const media = player.model?.mediaInfo
  return player.isPlaying && media?.id === String(id) && media.uri === alarmUrl
}
