import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { loginInstead } from '#common/http/loginInstead.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'

/** Says that no reward came. After a login the page shows what the account has instead. */
export function tellClaimFailure(result: HttpResult<unknown>, reason = K.server_error_tip): void {
  if (result.code === loginInstead) serviceLocator.get(TaskDataModel).setNeedRefreshPage()
  else tellFailure(result, {}, reason)
}
