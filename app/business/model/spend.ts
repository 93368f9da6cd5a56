import type { Answer } from '#business/base/answer/Answer.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { unsure } from '#common/http/unsure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { K } from '#resources/lang/K.ts'
import { NetWorkUtils } from '#system/utils/NetWorkUtils.ts'

/** What the fan pays with: coins, energy, cards, free boxes, toys. */
export interface Purse {
  /** How much is in it by an answer that no question has followed; null when there is none. */
  count(): number | null
  /** Asks the server. */
  load(): Promise<unknown>
}

/** The purse that a page's answer tells of. */
export const purseIn = <T>(answer: Answer<T>, count: (data: T) => number | null): Purse => ({
  count: () => (answer.isLoading || answer.hasFailed || answer.data === null ? null : count(answer.data)),
  load: answer.load,
})

/**
 * Sends a request that costs the fan something. A lost answer is no failure, and who tries again may pay twice: what is
 * left in the purse tells how it went. Is the price gone, the result is a success without data.
 */
export async function spend<T>(
  purse: Purse,
  price: number,
  request: () => Promise<HttpResult<T>>,
): Promise<HttpResult<T>> {
  const { uid } = LoginHelper
  const before = purse.count()
  // Without a network nothing has gone out that could have been paid.
  const hadNetwork = NetWorkUtils.isNetActivity()
  const result = await request()
  if (!isLost(result) || !(await hadNetwork)) return result
  await purse.load()
  const after = uid === LoginHelper.uid ? purse.count() : null
  const paid = before === null || after === null ? null : Math.round((before - after) * 100) / 100
  if (paid === 0) return result
  if (paid === price) return new HttpResult<T>({ code: 0, success: true })
  return new HttpResult<T>({ code: unsure, errMsg: K.unsure_payment_tip })
}

/** A refusal has a code of the server's own; what says nothing has -1, its HTTP status, or 0 where the data is missing. */
function isLost({ failed, code }: HttpResult<unknown>): boolean {
  return failed && (code === null || code <= 0 || (code >= 200 && code < 300))
}
