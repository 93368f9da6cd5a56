import { LogUtil } from './LogUtil.ts'

type Callee<A extends unknown[], R> = ((...args: A) => R) | null
type Default<D> = { def?: D }

/** Calls functions that may fail or be absent; the answer is then the default, null unless given. */
export class SafeCall {
  static call0<R, D = null>(callee: Callee<[], R>, options?: Default<D>): R | D {
    return call('call', callee, [], options)
  }

  static call1<A, R, D = null>(callee: Callee<[A], R>, a: A, options?: Default<D>): R | D {
    return call('call1', callee, [a], options)
  }

  static call2<A, B, R, D = null>(callee: Callee<[A, B], R>, a: A, b: B, options?: Default<D>): R | D {
    return call('call2', callee, [a, b], options)
  }

  static call3<A, B, C, R, D = null>(
    callee: Callee<[A, B, C], R>,
    a: A,
    b: B,
    c: C,
    options?: Default<D>,
  ): R | D {
    return call('call3', callee, [a, b, c], options)
  }
}

function call<A extends unknown[], R, D>(
  name: string,
  callee: Callee<A, R>,
  args: A,
  { def }: Default<D> = {},
): R | D {
  try {
    return callee!(...args)
  } catch (error) {
    LogUtil.error({ tag: 'SafeCall', msg: `${name}(), error:${error}` })
    return (def ?? null) as D
  }
}
