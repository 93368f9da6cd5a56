import { VideoPlayerControlState } from './VideoPlayerControlState.ts'

/** A cover whose large play button stands there while the video is paused. */
export class PausedCoverState extends VideoPlayerControlState {
  protected override onEnter(): void {
    this.coverVisible = false
  }

  protected override onPlaying(isPlaying: boolean): void {
    this.coverVisible = !isPlaying
    super.onPlaying(isPlaying)
  }
}
