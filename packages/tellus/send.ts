import { hostPort, type Platform } from '#platform'

/** Nobody waits for the phone's answer or minds its refusal, and a platform without usage reports hears nothing. */
export function send(
  channel: string,
  method: string,
  args: unknown = null,
  platforms: readonly Platform[] = ['android', 'ios'],
): void {
  const host = hostPort()
  if (platforms.includes(host.platform)) host.invoke(channel, method, args).catch(() => {})
}
