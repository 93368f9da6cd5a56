import { useNotifier } from '#platform'
import { CoverButton } from './CoverButton.tsx'
import type { VideoPlayerControlState } from './VideoPlayerControlState.ts'

/** Plays or pauses; the play sign is larger than the other unless both shall be equal. */
export function PlayButton({ cover, isEven = false }: { cover: VideoPlayerControlState; isEven?: boolean }) {
  const isPlaying = useNotifier(cover, (state) => state.isPlaying)
  const isSmall = isPlaying && !isEven
  return (
    <CoverButton
      image={isPlaying ? 'video_pause' : 'video_play_ic'}
      width={isSmall ? 51 : 61}
      height={isSmall ? 51 : 46}
      label={isPlaying ? '暂停' : '播放'}
      onClick={() => cover.playOrStop()}
    />
  )
}
