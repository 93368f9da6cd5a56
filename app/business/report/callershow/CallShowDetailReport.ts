import { integer } from '#platform'
import { reportTable } from '#tellus'

interface CallShow {
  callShowId?: string | null
  callShowTitle?: string | null
  /** How it is unlocked: 1 free, 2 ad, 3 energy, 4 coins. */
  type?: number
  /** 1 owned, 2 not owned. */
  state?: number
}

/** The caller shows that the fan has seen since going back last. */
const seen = new Set<string>()

export class CallShowDetailReport extends reportTable('lumaroo_callshow_detail', {
  action: integer,
  source: integer,
  callshow_id: '9999',
  callshow_title: '9999',
  callshow_type: 0,
  callshow_state: 0,
  callshow_num: '0',
}) {
  static addId(id: string): void {
    seen.add(id)
  }

  /**
   * 1 shown, 2 swiped on, 4 set tapped, 5 collected, 6 no longer collected, 7 delete tapped, 8 deleted, 9 back tapped.
   * The source: 1 the list, 2 my caller shows, 3 a star's page, 0 any other.
   */
  static reportEx(
    action: number,
    source: number,
    { callShowId = '9999', callShowTitle = '9999', type = 0, state = 0 }: CallShow = {},
  ): void {
    const row = new CallShowDetailReport({
      action,
      source,
      callshow_id: callShowId,
      callshow_title: callShowTitle,
      callshow_type: type,
      callshow_state: state,
    })
    if (action === 9) {
      row.put('callshow_num', String(seen.size))
      seen.clear()
    }
    row.report()
  }
}
