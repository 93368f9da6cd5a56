import { integer } from '#platform'
import { reportTable } from '#tellus'

export class CallShowMainReport extends reportTable('lumaroo_callshow', {
  action: integer,
  source: integer,
  callshow_title: '9999',
  callshow_id: '9999',
}) {
  /** What leads to the list: 1 unless told, 2 my caller shows, 3 a home banner. */
  static sourceType = 1

  /** 1 opened, 2 a caller show tapped, 3 my caller shows tapped, 4 back tapped. */
  static reportEx(
    action: number,
    { id = '9999', title = '9999' }: { id?: string | null; title?: string | null } = {},
  ): void {
    const source = CallShowMainReport.sourceType
    new CallShowMainReport({ action, source, callshow_title: title, callshow_id: id }).report()
  }
}
