import { DurationUtil } from './DurationUtil.ts'
import { FutureUtil } from './FutureUtil.ts'
import { LogUtil } from './LogUtil.ts'

/** Guards that keep an asynchronous operation from running twice at a time; a call meanwhile gets the default. */
export class AsyncLimitCall {
  /** Also gives up waiting after 5 seconds and answers the default. */
  static wrap<T>(operation: () => Promise<T>, def: T): () => Promise<T> {
    let busy = false
    return async () => {
      if (busy) return def
      busy = true
      try {
        return await FutureUtil.within(DurationUtil.second(5), start(operation, def), def)
      } finally {
        busy = false
      }
    }
  }

  /** The one against double taps: nothing gets through before the operation has ended, however long it takes. */
  static wrap2<A extends unknown[], R>(
    operation: (...given: A) => Promise<R>,
    def: R,
  ): (...given: A) => Promise<R> {
    let busy = false
    return async (...given) => {
      if (busy) return def
      busy = true
      try {
        return await operation(...given)
      } finally {
        busy = false
      }
    }
  }
}

function start<T>(operation: () => Promise<T>, def: T): Promise<T> | T {
  try {
    return operation()
  } catch (error) {
    LogUtil.error({ tag: 'AsyncLimitCall', msg: `wrap(), ${error}` })
    return def
  }
}
