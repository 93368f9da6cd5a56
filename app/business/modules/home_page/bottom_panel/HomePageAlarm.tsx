import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Pager } from '#common/ui/swiper/Pager.tsx'
import { useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { alarmTaps } from '../../alarm_clock/alarmTaps.ts'
import { AlarmItemViewHomePage } from '../../alarm_clock/row/AlarmRow.tsx'
import { Block } from './Block.tsx'
import styles from './HomePageAlarm.module.css'

const placeholders = 6
const rowsOnPage = 3
/** So much of the next page tells that there is one. */
const peek = 30
const taps = alarmTaps(1)

export function HomePageAlarm() {
  const alarms = useNotifier(useProvided(HomePageModel)).data?.alarmList ?? []
  const rows: readonly (AlarmClock | null)[] = alarms.length > 0 ? alarms : Array(placeholders).fill(null)
  return (
    <Block title={K.homepageAlarmTitle} onClickMore={openAll} height={185}>
      <Pager
        count={Math.ceil(rows.length / rowsOnPage)}
        peek={peek}
        threshold={1 / 8}
        page={(page) => (
          <div className={styles.page} style={{ width: `calc(var(--column) * 1px - ${peek}px)` }}>
            {rows.slice(page * rowsOnPage, (page + 1) * rowsOnPage).map((alarm, at) =>
              alarm ? (
                <AlarmItemViewHomePage key={alarm.id} alarm={alarm} {...taps} />
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: placeholders are all alike
                <Placeholder key={at} />
              ),
            )}
          </div>
        )}
      />
    </Block>
  )
}

function openAll(): void {
  ReportHolder.homePage().setNormalAction('14')
  HomePageRouteHelper.toAlarmPage()
}

function Placeholder() {
  return (
    <div className={styles.placeholder}>
      <ImageExt url={null} width={55} height={55} radius={8} loadingDefaultSize={55} />
      <div>
        <i style={{ width: 140, height: 16 }} />
        <i style={{ width: 106, height: 16, marginTop: 4 }} />
        <i style={{ width: 30, height: 12, marginTop: 6 }} />
      </div>
    </div>
  )
}
