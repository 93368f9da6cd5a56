import { VersionState } from '#business/bean/user/VersionState.ts'
import { HttpRequest } from '#common/http/HttpRequest.ts'
import { DebugSettings } from '#system/utils/DebugSettings.ts'
import { Prefs } from '#system/utils/Prefs.ts'

export class IOSApi {
  /** Whether the server says that the store is reviewing this version. A failed check changes nothing. */
  static isReviewState = false

  static async getVersionState() {
    DebugSettings.isOpenDebugHost = await Prefs.get('key_security_open_debug_host', 'bool', false)
    // The shared client stays with the host it began with. Nobody is logged in before they have agreed to the terms.
    const result = await new HttpRequest().get('/api/v1/message', VersionState, {}, { noLogin: true })
    if (result.success) IOSApi.isReviewState = result.data?.auditStatus === 1
    return result
  }
}
