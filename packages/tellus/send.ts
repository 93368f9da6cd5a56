import { hostPort, type Platform } from '#platform'

/** Nobody waits for the phone's answer, and a platform without usage reports hears nothing. */
export function send(
  channel: string,
  method: string,
  args: unknown = null,
  platforms: readonly Platform[] = ['android', 'ios'],
): void {
  const host = hostPort()
  if (platforms.includes(host.platform)) void host.invoke(channel, method, args)
}
