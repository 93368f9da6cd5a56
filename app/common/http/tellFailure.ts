import { KToast } from '#common/ui/toast/KToast.ts'
import { K } from '#resources/lang/K.ts'
import type { HttpResult } from './HttpResult.ts'
import { unsure } from './unsure.ts'

/**
 * What the fan reads when a request brought nothing: the text for its code, else `otherwise`, which is the server's own
 * words unless given. Null after a closed login: who closed it knows.
 */
export function failureText(
  { code, errMsg, isLoginClosed }: HttpResult<unknown>,
  texts: Readonly<Record<number, string>> = {},
  otherwise = errMsg || K.server_error_tip,
): string | null {
  if (isLoginClosed) return null
  // Nobody blames the server for a dead network, or anything else for a login that is gone or a purchase in doubt.
  const knowsWhy = code === 401 || code === unsure || (code === -1 && otherwise === K.server_error_tip)
  return texts[code ?? -1] ?? ((knowsWhy && errMsg) || otherwise)
}

/** Says it, or nothing. */
export function tellFailure(...failure: Parameters<typeof failureText>): void {
  KToast.show(failureText(...failure))
}
