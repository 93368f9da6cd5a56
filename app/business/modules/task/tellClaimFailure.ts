import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { loginInstead } from '#common/http/loginInstead.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'

const alreadyClaimed = 802

/** Says that no reward came, and has the page and the balance show what the server holds. */
export function tellClaimFailure(result: HttpResult<unknown>): void {
  // Nothing was asked for, and loading anew would bring the login back.
  if (result.isLoginClosed) return
  if (result.code !== loginInstead)
    tellFailure(result, { [alreadyClaimed]: K.server_error_task_repeat_reward })
  // The reward may have come, and only the answer been lost.
  serviceLocator.get(TaskDataModel).setNeedRefreshPage()
  serviceLocator.get(UserModel).tryRefreshMyBalance()
}
