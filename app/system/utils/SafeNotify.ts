import { LogUtil } from './LogUtil.ts'

type Callback<A extends unknown[]> = ((...args: A) => unknown) | null

/** Calls listeners whose failure must not reach the caller; an absent one is logged like a failing one. */
export class SafeNotify {
  static notify0(callback: Callback<[]>): void {
    safely('notify', callback, [])
  }

  static notify1<A>(callback: Callback<[A]>, a: A): void {
    safely('notify1', callback, [a])
  }

  static notify2<A, B>(callback: Callback<[A, B]>, a: A, b: B): void {
    safely('notify2', callback, [a, b])
  }

  /** Waits for what the callback promises. */
  static async futureNotify1<A>(callback: Callback<[A]>, a: A): Promise<void> {
    try {
      await callback!(a)
    } catch (error) {
      LogUtil.error({ tag: 'SafeNotify', msg: `futureNotify1(), eror:${error}` })
    }
  }
}

function safely<A extends unknown[]>(name: string, callback: Callback<A>, args: A): void {
  try {
    callback!(...args)
  } catch (error) {
    LogUtil.error({ tag: 'SafeNotify', msg: `${name}(), error:${error}` })
  }
}
