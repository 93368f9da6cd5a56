import { K } from '#resources/lang/K.ts'
import { loginClosed } from './loginClosed.ts'

/** The outcome of every server call: nothing is thrown at a page. */
export class HttpResult<T> {
  data: T | null = null
  /** 0 for success, -1 when no usable answer came, else the server's or the login's code. */
  code: number | null = null
  success = false
  errMsg: string | null = null

  constructor(values: Partial<Pick<HttpResult<T>, 'data' | 'code' | 'success' | 'errMsg'>> = {}) {
    Object.assign(this, values)
  }

  /** The server sends no message on success, so a message means failure too. */
  get failed(): boolean {
    return !this.success || (this.errMsg !== null && this.errMsg !== '')
  }

  /** For who asked for something else, or can't do with what came. */
  get asFailure(): HttpResult<never> {
    return new HttpResult<never>({ ...this, success: false, data: null })
  }

  /** The fan closed the login that it led to, or ended that with another account. */
  get isLoginClosed(): boolean {
    return this.code === loginClosed
  }

  /** The server's own words for why not. Null for every other outcome. */
  get refusal(): string | null {
    const isRefused = !this.success && (this.code ?? -1) > 0 && !this.isLoginClosed
    return isRefused && this.errMsg !== K.server_error_tip ? this.errMsg || null : null
  }

  toString(): string {
    const data = typeof this.data === 'object' ? JSON.stringify(this.data) : this.data
    return `HttpResult{data: ${data}, code: ${this.code}, success: ${this.success}, errMsg: ${this.errMsg}}`
  }
}
