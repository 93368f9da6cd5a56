import { CallShowApi } from '#business/api/callershow/CallShowApi.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'

const none = new HttpResult<VideoItemBean[]>({ success: true, data: [] })

/** The caller shows that the fan has unlocked; a guest has none. */
export class CallShowModel extends pagedList(
  async (page) => (LoginHelper.isAccountLogin ? CallShowApi.unlockList(page) : none),
  (videos) => videos,
  { untilEmpty: true },
) {}
