import { hasHost, hostPort } from '#platform'

/** The family for medium texts: Android's own fonts lack that weight, so there it is loaded. */
export function fontFamily(): { fontFamily?: string } {
  return hasHost() && hostPort().platform === 'android' ? { fontFamily: 'SourceHanSans, var(--font)' } : {}
}
