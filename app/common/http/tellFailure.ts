import { KToast } from '#common/ui/toast/KToast.ts'
import { K } from '#resources/lang/K.ts'
import type { HttpResult } from './HttpResult.ts'
import { loginClosed } from './loginClosed.ts'

/** Says why a request brought nothing, in the server's own words where it refused. Who closed the login knows. */
export function tellFailure({ code, refusal }: HttpResult<unknown>): void {
  if (code !== loginClosed) KToast.show(refusal ?? K.server_error_tip)
}
