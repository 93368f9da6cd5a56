import { service } from './service.ts'

/**
 * The phone's own back: Android's button or gesture, and on an iPhone a swipe from the left edge, for which the host
 * watches itself, with the web view's own switched off. In a browser the navigator watches the history instead.
 */
export interface BackButton {
  /** The listener answers false when nothing is left to close: on Android the host then leaves the app. */
  onBack(listener: () => boolean): () => void
}

export const backButton = service('backButton', { onBack: () => () => {} })
