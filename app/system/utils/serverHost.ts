import { DebugSettings } from './DebugSettings.ts'

/** One of an address's three installations, as the debug switches say at this moment. */
export function serverHost(host: { release: string; test: string; preRelease: string }): string {
  if (!DebugSettings.isOpenDebugHost) return host.release
  return DebugSettings.isOpenDebugPreReleaseHost ? host.preRelease : host.test
}
