import { DurationUtil } from './DurationUtil.ts'
import { SafeCall } from './SafeCall.ts'

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

export class FutureUtil {
  /** Completes on a later turn of the event loop. */
  static oneFrame(): Promise<void> {
    return wait(0)
  }

  /** Completes when the test holds; a test that throws counts as held. */
  static async doUntil(func: () => boolean, { loopInSecond = 0.1 } = {}): Promise<void> {
    while (!SafeCall.call0(func, { def: true })) await wait(DurationUtil.second(loopInSecond))
  }
}
