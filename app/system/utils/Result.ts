/** A value, or the text of the error that kept it from coming. */
export class Result<T> {
  readonly data: T | null
  readonly errMsg: string | null

  constructor({ data = null, errMsg = null }: { data?: T | null; errMsg?: string | null }) {
    this.data = data
    this.errMsg = errMsg
  }

  get isSuccess(): boolean {
    return this.errMsg === null
  }
}
