import { integer } from '#platform'
import { reportTable } from '#tellus'

interface CallShows {
  callShowId?: string | null
  callShowTitle?: string | null
  /** How many are switched on. */
  callShowSettingNum?: string
  /** How many the fan owns. */
  callShowTotalNum?: string
}

export class MineCallShowReport extends reportTable('lumaroo_mycallshow', {
  action: integer,
  source: integer,
  callshow_title: '9999',
  callshow_id: '9999',
  callshow_settingnum: '0',
  callshow_totalnum: '0',
}) {
  /**
   * 1 loaded, 2 one switched on, 3 one switched off, 4 a set one opened, 5 back tapped, 6 an owned one opened.
   * The source: 2 the mine page, 1 any other.
   */
  static reportEx(
    action: number,
    source: number,
    {
      callShowId = '9999',
      callShowTitle = '9999',
      callShowSettingNum = '0',
      callShowTotalNum = '0',
    }: CallShows = {},
  ): void {
    new MineCallShowReport({
      action,
      source,
      callshow_title: callShowTitle,
      callshow_id: callShowId,
      callshow_settingnum: callShowSettingNum,
      callshow_totalnum: callShowTotalNum,
    }).report()
  }
}
