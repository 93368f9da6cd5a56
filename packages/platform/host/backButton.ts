import { service } from './service.ts'

/** The phone's own back, where it comes as an event. In a browser the navigator watches the history instead. */
export interface BackButton {
  /** The listener answers false when nothing is left to close, and the host leaves the app. */
  onBack(listener: () => boolean): () => void
}

export const backButton = service('backButton', { onBack: () => () => {} })
