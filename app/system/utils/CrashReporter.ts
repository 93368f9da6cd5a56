import { hostPort } from '#platform'
import { LogUtil } from './LogUtil.ts'

/** Everything that nobody caught ends here: on the console of a developer, else with the phone's crash reports. */
export class CrashReporter {
  /** Comes before anything else, so that no error of the start is lost. */
  static guard(): void {
    window.addEventListener('error', ({ error, message }) => {
      // The browser only says that it measures again in the next frame.
      if (!message.startsWith('ResizeObserver loop')) CrashReporter.report(error ?? message)
    })
    window.addEventListener('unhandledrejection', ({ reason }) => CrashReporter.report(reason))
  }

  static init({ androidAppId, iosAppId }: { androidAppId: string; iosAppId: string }): void {
    const { platform, crashReports } = hostPort()
    crashReports?.init(platform === 'ios' ? iosAppId : androidAppId).then(
      ({ success, message }) =>
        LogUtil.log({ msg: `CrashReporter Init ${success ? 'Succeed' : 'Failed'}! msg=${message}` }),
      (error) => LogUtil.error({ tag: 'CrashReporter', msg: `init(), ${error}` }),
    )
  }

  /** The browser has written it on the console already. */
  static report(error: unknown): void {
    if (import.meta.env.DEV) return
    const { message, stack = '' } = error instanceof Error ? error : new Error(String(error))
    hostPort().crashReports?.send({ message, stack })
  }
}
