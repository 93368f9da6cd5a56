/*
 * Shows the alarms set on this phone above those the fan unlocked, and keeps both fresh while the
 * page is open. One load of the list brings both parts, and it runs again on coming back and when
 * an alarm was saved or deleted. Coming to the foreground rereads the phone alone. Switches go to
 * the model, while a tap on a card opens its settings, whose event then leads back to a reload.
 */
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import type { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { lumaroo_me_alarm } from '#business/report/alarm_clock/lumaroo_me_alarm.ts'
import { OwnThings } from '#business/ui/OwnThings.tsx'
import { RouteManager } from '#common/route/RouteManager.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { lifecycle, type OpenPage, serviceLocator, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { whenBack } from '#system/utils/whenBack.ts'
import { listTaps } from '../alarmTaps.ts'
import { AlarmItemView } from '../row/AlarmRow.tsx'
import { LocalAlarmClockWidget } from './LocalAlarmClockWidget.tsx'
import styles from './MyAlarmClockPage.module.css'
import { MyAlarmClocksModel } from './MyAlarmClocksModel.ts'

export const open: OpenPage<{ source: 1 | 2 }> = ({ source }, life, page) => {
  lumaroo_me_alarm.reportAll(1, { source })
  const model = life.own(new MyAlarmClocksModel())
  // The counts wait for the first load, which covers the phone as well as the server. If the page
  // has ended by then, they are left out.
  void model.ownedAlarms.refresh().then(() => life.ended || reportCounts(model))
  serviceLocator.get(AudioPlayer).endWith(life)

  whenBack(life, model.ownedAlarms.reload)
  const voidListener = () => void model.ownedAlarms.reload()
  // The settings page sends this event after saving and after deleting. What register returns is
  // run when the page's life ends.
  life.onEnd(EasyEvents.register('add_or_modify_alarm', { voidListener }))
  // An alarm that rang meanwhile may be off now.
  life.onEnd(lifecycle.onChange((state) => state === 'foreground' && void model.readLocalAlarms()))

  // Reported once the page has really closed, not at the tap.
  const onBack = () => void page.closed.then(() => lumaroo_me_alarm.reportAll(10))
  return <MyAlarmClockPage model={model} onBack={onBack} />
}

/**
 * A phone that hasn't answered counts as zero alarms. With three alarms of which one is closed, 7
 * reports "2" and 8 reports "1".
 */
function reportCounts({ localAlarms, ownedAlarms }: MyAlarmClocksModel): void {
  const all = localAlarms?.length ?? 0
  const closed = localAlarms?.filter(({ isClosed }) => isClosed).length ?? 0
  lumaroo_me_alarm.reportAll(7, { num: String(all - closed) })
  lumaroo_me_alarm.reportAll(8, { num: String(closed) })
  lumaroo_me_alarm.reportAll(9, { num: String(ownedAlarms.items.length) })
}

function MyAlarmClockPage({ model, onBack }: { model: MyAlarmClocksModel; onBack: () => void }) {
  // The null of localAlarms is passed on as it is, since "not known yet" and "none" call for
  // different displays.
  const { localAlarms, ownedAlarms } = useNotifier(model)
  return (
    <BasePageWithTitleBarContainer title={K.mineMyAlarmClockTitle} onBack={onBack}>
      <OwnThings
        owned={ownedAlarms}
        set={localAlarms}
        readPhone={() => void model.readLocalAlarms()}
        pictures={{ set: 'mine_alarm_setting_ic', owned: 'mine_alarm_owned_ic' }}
        item={ownedAlarm}
        gap={20}
        emptyText="您还没有闹铃哦，快去看看pick哪一个"
        onFindSome={() => RouteToPage.toPage('/alarm_clock/main', { params: { source: 3 } })}
      >
        <div className={styles.local}>
          {localAlarms?.map((alarm) => (
            <LocalAlarmClockWidget
              key={alarm.id}
              alarm={alarm}
              onTapLocalAlarm={modify}
              onTurn={(isOn) => void model.turn(alarm, isOn)}
            />
          ))}
        </div>
      </OwnThings>
    </BasePageWithTitleBarContainer>
  )
}

/**
 * The settings get the record itself. They save a copy, so this card keeps its old values until
 * the reload.
 */
function modify(alarm: LocalAlarmClock): void {
  lumaroo_me_alarm.reportAll(2, { alarm_id: alarm.mediaId, title: alarm.desc })
  RouteManager.instance.open({ load: () => import('../settings/AlarmSettingsPage.tsx') }, { alarm })
}

/**
 * Unlike on the main alarm page, these reports carry no alarm.
 */
const taps = listTaps(4, {
  played: () => lumaroo_me_alarm.reportAll(5),
  set: () => lumaroo_me_alarm.reportAll(6),
})
const ownedAlarm = (alarm: AlarmClock) => <AlarmItemView alarm={alarm} {...taps} />
