import { KToast } from '#common/ui/toast/KToast.ts'
import { K } from '#resources/lang/K.ts'
import type { HttpResult } from './HttpResult.ts'
import { loginClosed } from './loginClosed.ts'

/** Says why a request brought nothing: the server's own words, or that there is no network. Who closed the login knows. */
export function tellFailure({ code, errMsg }: HttpResult<unknown>): void {
  if (code !== loginClosed) KToast.show(errMsg || K.server_error_tip)
}
