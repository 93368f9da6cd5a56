import { hostPort } from '#platform'

/** The family for medium texts: Android's own fonts lack that weight, so there it is loaded. */
export function fontFamily(): { fontFamily?: string } {
  return hostPort().platform === 'android' ? { fontFamily: 'SourceHanSans, var(--font)' } : {}
}
