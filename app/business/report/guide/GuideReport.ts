import { integer } from '#platform'
import { reportTable } from '#tellus'

export class GuideReport extends reportTable('lumaroo_new_user_guide', {
  guide_type: integer,
  action: integer,
}) {
  /**
   * 1 shown, 2 the fan went where it points while it waited, 3 its bubble tapped, 4 "去领取" tapped, 5 closed, 6 gone
   * unheeded. The type: 1 welfare, 2 discover tab, 3 custom tab, 4 too little energy, 6 or 7 the swipe to the next
   * video, 7 in an ordinary pager.
   */
  static reportEx(action: number, type: number): void {
    new GuideReport({ guide_type: type, action }).report()
  }
}
