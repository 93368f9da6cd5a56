import { HttpResult } from '#common/http/HttpResult.ts'

interface Response<T> {
  code: number | null
  msg: string | null
  data: T | null
}

/** The whole answers that the alarms' requests bring, as lists page through them. */
export const resultOf = <T>({ code, msg, data }: Response<T>) =>
  new HttpResult<T>({ code, success: code === 0, errMsg: msg, data })
