/** What a player is for: it chooses the cover and a few habits. Without a cover of its own a mode plays bare. */
export const PlayMode = {
  Normal: 'Normal',
  Feed: 'Feed',
  CallShow: 'CallShow',
  NoCover: 'NoCover',
  SupportFullScreen: 'SupportFullScreen',
  TopicVideo: 'TopicVideo',
} as const
export type PlayMode = (typeof PlayMode)[keyof typeof PlayMode]

export const DisplayMode = {
  /** All of the picture, with black bars. */
  WrapContent: 'WrapContent',
  /** Fills the view; what hangs over is cut. */
  Covered: 'Covered',
} as const
export type DisplayMode = (typeof DisplayMode)[keyof typeof DisplayMode]
