import { DurationUtil } from './DurationUtil.ts'
import { SafeCall } from './SafeCall.ts'

/** How long the app waits for what a phone should know at once, in milliseconds. */
const longestSilence = 2000

export class FutureUtil {
  static wait(ms: number): Promise<void> {
    return new Promise((resolve) => setTimeout(resolve, ms))
  }

  /** What the work answers, or `late` when that takes longer. */
  static async within<T, L>(ms: number, work: T | Promise<T>, late: L): Promise<T | L> {
    let timer: ReturnType<typeof setTimeout> | undefined
    const patience = new Promise<L>((resolve) => {
      timer = setTimeout(resolve, ms, late)
    })
    try {
      return await Promise.race([work, patience])
    } finally {
      clearTimeout(timer)
    }
  }

  /** What the phone tells of itself; `otherwise` where it refuses or is silent. */
  static told<T, L>(asking: Promise<T>, otherwise: L): Promise<T | L> {
    return FutureUtil.within(
      longestSilence,
      asking.catch(() => otherwise),
      otherwise,
    )
  }

  /** Completes on a later turn of the event loop. */
  static oneFrame(): Promise<void> {
    return FutureUtil.wait(0)
  }

  /** Completes when the test holds; a test that throws counts as held. */
  static async doUntil(func: () => boolean, { loopInSecond = 0.1 } = {}): Promise<void> {
    while (!SafeCall.call0(func, { def: true })) await FutureUtil.wait(DurationUtil.second(loopInSecond))
  }
}
