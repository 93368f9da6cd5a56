import { BrowserVideoController } from './BrowserVideoController.ts'
import type { VideoController, VideoSource } from './contract.ts'

/** Where all videos of the app are made; a test makes its own. */
export const videos = {
  open: (source: VideoSource): VideoController => new BrowserVideoController(source),
}
