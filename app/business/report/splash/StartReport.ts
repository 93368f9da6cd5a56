import { connection, integer } from '#platform'
import { LocalSettings } from '#system/utils/LocalSettings.ts'
import { reportTable } from '#tellus'

class Row extends reportTable('lumaroo_start', { net: integer, action: integer, first: integer }) {}

const netCodes = { wifi: 1, mobile: 2, none: 3 } as const

/** Usage rows of the launch page. */
export class StartReport {
  /** 1 the page opened, 2 guest, 3 QQ, 4 WeChat, 5 user agreement, 6 privacy policy. */
  static async report(action: number): Promise<void> {
    // Read before anything that the same tap stores.
    const isAuthorized = LocalSettings.isAuthorized()
    const net = netCodes[await connection.kind()]
    new Row({ net, action, first: (await isAuthorized) ? 2 : 1 }).report()
  }
}
