import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { loginClosed } from '#common/http/loginClosed.ts'
import { loginInstead } from '#common/http/loginInstead.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'

/** Says that no reward came. After a login the page shows what the account has instead; who closed the login knows. */
export function tellClaimFailure(code: number | null, reason = K.server_error_tip): void {
  if (code === loginInstead) serviceLocator.get(TaskDataModel).setNeedRefreshPage()
  else if (code !== loginClosed) KToast.show(reason)
}
