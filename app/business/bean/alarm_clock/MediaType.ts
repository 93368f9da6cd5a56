/** What an alarm plays. */
export const MediaType = { Audio: 'audio', Video: 'video', Unknown: 'unknown' } as const
export type MediaType = (typeof MediaType)[keyof typeof MediaType]

/**
 * The match is exact, so null or a different case such as "Audio" gives Unknown instead of an
 * error.
 */
export function mediaTypeOf(text: string | null): MediaType {
  return Object.values(MediaType).find((type) => type === text) ?? MediaType.Unknown
}
