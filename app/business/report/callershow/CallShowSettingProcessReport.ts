import { integer } from '#platform'
import { reportTable } from '#tellus'

export class CallShowSettingProcessReport extends reportTable('lumaroo_callshow_settingprocess', {
  action: integer,
  fail_type: 99,
  permission: '9999',
}) {
  /**
   * 1 started, 2 set, 3 failed, 4 unlocked on the way. A failure's type: 1 missing permissions, whose ids go along,
   * 2 the phone's answer -3, 3 any other.
   */
  static reportEx(action: number, { failType = 99, permission = '9999' } = {}): void {
    new CallShowSettingProcessReport({ action, fail_type: failType, permission }).report()
  }
}
