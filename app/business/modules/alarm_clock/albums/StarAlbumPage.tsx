import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import type { Album } from '#business/bean/alarm_clock/Album.ts'
import { AlarmClockRepository } from '#business/model/alarm_clock/AlarmClockRepository.ts'
import { lumaroo_alarm_collection_detail } from '#business/report/alarm_clock/lumaroo_alarm_collection_detail.ts'
import { pictureHeader } from '#business/ui/header/pictureHeader.tsx'
import { type OpenPage, serviceLocator } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { listTaps } from '../alarmTaps.ts'
import { resultOf } from '../resultOf.ts'
import { AlarmItemView } from '../row/AlarmRow.tsx'
import styles from './StarAlbumPage.module.css'

interface Params {
  album: Album
  /** 1 the alarm page, 2 the list of all albums. */
  source: 1 | 2
}

/** The alarms of one star. */
export const open: OpenPage<Params> = ({ album, source }, life) => {
  const request = async (page: number) =>
    resultOf(await new AlarmClockRepository().getStarAlarms(String(album.id), { page }))
  const alarms = life.own(
    new ListState(
      pagedList(request, (star) => star.alarms ?? [], { untilEmpty: true, keyOf: ({ id }) => id }),
    ),
  )
  const keys = { collection_id: album.id?.toString(), collection_title: album.name }
  lumaroo_alarm_collection_detail.reportAll(1, { source, ...keys })
  serviceLocator.get(AudioPlayer).endWith(life)
  void alarms.refresh()

  const taps = listTaps(3, {
    played: (alarm) => lumaroo_alarm_collection_detail.reportAll(2, { ...keys, ...alarm }),
    set: (alarm) => lumaroo_alarm_collection_detail.reportAll(3, { ...keys, ...alarm }),
  })
  const header = pictureHeader({
    height: 260,
    title: `${album.name ?? ''}闹钟合集`,
    bgImage: album.detailBack,
    slogan: <div className={styles.shade} />,
  })
  return (
    <ItemList
      list={alarms}
      {...header}
      item={(alarm: AlarmClock) => <AlarmItemView alarm={alarm} {...taps} />}
      gap={20}
      sides={20}
    />
  )
}
