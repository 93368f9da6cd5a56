import {
  ChangeNotifier,
  type VideoController,
  type VideoSource,
  type VideoValue,
  videoValue,
} from '#platform'

/** For tests: a video that stands as the test says, and notes what it is asked for. */
export class FakeVideo extends ChangeNotifier implements VideoController {
  readonly source: VideoSource
  readonly calls: string[] = []
  value = videoValue()

  constructor(source: VideoSource = { kind: 'network', url: 'https://example.com/a.mp4' }) {
    super()
    this.source = source
  }

  /** Changes so much of the value and tells everybody. */
  emit(change: Partial<Omit<VideoValue, 'aspectRatio'>> = {}): void {
    this.value = videoValue({ ...this.value, ...change })
    this.notifyListeners()
  }

  async initialize(): Promise<void> {
    this.calls.push('initialize')
    this.emit({ duration: 10_000 })
  }

  async play(): Promise<void> {
    this.calls.push('play')
    this.emit({ isPlaying: true })
  }

  async pause(): Promise<void> {
    this.calls.push('pause')
    this.emit({ isPlaying: false })
  }

  async seekTo(position: number): Promise<void> {
    this.calls.push(`seek ${position}`)
    this.emit({ position })
  }

  setLooping(isLooping: boolean): void {
    this.value = videoValue({ ...this.value, isLooping })
  }

  setVolume(volume: number): void {
    this.calls.push(`volume ${volume}`)
  }

  surface() {
    return null
  }
}
