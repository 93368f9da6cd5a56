import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import type { Album } from '#business/bean/alarm_clock/Album.ts'
import { AlarmClockRepository } from '#business/model/alarm_clock/AlarmClockRepository.ts'
import { ChangeNotifier } from '#platform'
import { resultOf } from '../resultOf.ts'

/** The albums that come first, and the recommended alarms. One may come without the other. */
export class AlarmClockMainModel extends ChangeNotifier {
  albums: readonly Album[] = []
  readonly alarms = new ListState(
    pagedList(
      (page) => this.#load(page),
      (alarms: AlarmClock[]) => alarms,
      { untilEmpty: true, keyOf: ({ id }) => id },
    ),
  )

  async #load(page: number) {
    const repository = new AlarmClockRepository()
    const { albumList, alarmClocks, code, msg } = await repository.getDataForAlarmClockMain({ page })
    if (albumList !== null && albumList.length > 0) {
      this.albums = albumList
      this.notifyListeners()
    }
    return resultOf({ code, msg, data: alarmClocks })
  }

  override dispose(): void {
    this.alarms.dispose()
    super.dispose()
  }
}
