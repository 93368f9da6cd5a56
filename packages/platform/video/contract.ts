import type { ReactNode } from 'react'
import type { ChangeNotifier } from '../state/ChangeNotifier.ts'

/** Where a video comes from. Only code that knows of a file of its own says `file`, never an address from outside. */
export type VideoSource = { kind: 'network'; url: string } | { kind: 'file'; path: string }

/** How a video stands; a new frozen object at every notification. Times are milliseconds. */
export interface VideoValue {
  /** Null until initialised. */
  readonly duration: number | null
  readonly position: number
  /** Asked to play; stays true while it buffers. */
  readonly isPlaying: boolean
  readonly isLooping: boolean
  readonly isBuffering: boolean
  readonly error: string | null
  readonly size: { readonly width: number; readonly height: number } | null
  /** Width over height; 1 while unknown. */
  readonly aspectRatio: number
}

/** One video. It notifies at least every 500 ms while it plays; nothing it does throws into a page. */
export interface VideoController extends ChangeNotifier {
  readonly value: VideoValue
  /** Loads it up to its first picture. Ends with one notification that has the duration or the error. */
  initialize(): Promise<void>
  play(): Promise<void>
  pause(): Promise<void>
  seekTo(position: number): Promise<void>
  setLooping(looping: boolean): void
  /** From 0 to 1. */
  setVolume(volume: number): void
  /** Its picture, for one place at a time. */
  surface(): ReactNode
}

/** What is not given stands as before the video is initialised. */
export function videoValue(known: Partial<Omit<VideoValue, 'aspectRatio'>> = {}): VideoValue {
  const { size = null } = known
  return Object.freeze({
    duration: null,
    position: 0,
    isPlaying: false,
    isLooping: false,
    isBuffering: false,
    error: null,
    ...known,
    size,
    aspectRatio: size ? size.width / size.height : 1,
  })
}
