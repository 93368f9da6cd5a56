/*
 * Shows the recommended alarms as a list, under a picture header and a strip of albums. Opening
 * starts the loads without waiting for them and returns the list at once, so albums and rows
 * appear as the model announces them. The strip and the empty state read that same model, which is
 * how an empty list of alarms can still leave the albums on screen. Row taps go through handlers
 * made once for the module, which also report them.
 */
import { AdHelper } from '#business/ad/AdHelper.ts'
import { ItemList } from '#business/base/ItemList.tsx'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_alarm_list } from '#business/report/alarm_clock/lumaroo_alarm_list.ts'
import { pictureHeader } from '#business/ui/header/pictureHeader.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { type OpenPage, serviceLocator, useNotifier } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { listTaps } from '../alarmTaps.ts'
import { openMyAlarmClocks } from '../openMyAlarmClocks.ts'
import { AlarmItemView } from '../row/AlarmRow.tsx'
import { AlarmClockMainModel } from './AlarmClockMainModel.ts'
import styles from './AlarmClockMainPage.module.css'
import { ChoicenessCellView } from './ChoicenessCellView.tsx'

/** `source` says who opened it: 1 the home tab, 3 my alarms while there are none; a link brings any number. */
export const open: OpenPage = ({ source }, life, page) => {
  // A missing source becomes "-1", which passes the test below and is reported as -1. A link with
  // source=3 reports 3, while one with source=abc opens the page without this report.
  const opener = String(source ?? -1)
  if (/^-?\d+$/.test(opener)) lumaroo_alarm_list.reportAll(1, { source: Number(opener) })
  const model = life.own(new AlarmClockMainModel())
  void model.alarms.refresh()
  void AdHelper.loadAd()
  serviceLocator.get(UserModel).loadMissing()
  serviceLocator.get(AudioPlayer).endWith(life)

  const { pull, header } = pictureHeader({
    height: 198,
    title: '明星闹铃',
    bgImage: pictureUrl('alarm_main_header_bg'),
    slogan: <Picture name="alarm_main_header_slogan" width={150} height={56} />,
    actionText: '我的闹钟',
    actionCallback() {
      openMyAlarmClocks(1)
      lumaroo_alarm_list.reportAll(8)
    },
    // The report waits for the page's closed promise, so a tap that doesn't close the page isn't
    // counted.
    backCallback: () => void page.closed.then(() => lumaroo_alarm_list.reportAll(10)),
  })
  return (
    <ItemList
      list={model.alarms}
      pull={pull}
      header={
        <>
          {header}
          <Albums model={model} />
        </>
      }
      above={
        <h2 className={styles.heading}>
          <Picture name="alarm_hot_ic" width={20} />
          热门推荐
        </h2>
      }
      item={alarmRow}
      gap={20}
      sides={20}
      empty={<Nothing model={model} />}
    />
  )
}

/**
 * Made outside the page, so the rows get the same two functions on each render.
 */
const taps = listTaps(2, {
  played: (alarm) => lumaroo_alarm_list.reportAll(3, alarm),
  set: (alarm) => lumaroo_alarm_list.reportAll(4, alarm),
})
const alarmRow = (alarm: AlarmClock) => <AlarmItemView alarm={alarm} {...taps} />

function Albums({ model }: { model: AlarmClockMainModel }) {
  // Until albums have arrived this yields false, which React renders as nothing.
  const { albums } = useNotifier(model)
  return albums.length > 0 && <ChoicenessCellView albums={albums} />
}

/** Albums without alarms are worth showing; with neither, something went wrong. */
function Nothing({ model }: { model: AlarmClockMainModel }) {
  // Reading the albums through the notifier takes the error away again if they arrive after the
  // list turned out empty.
  const { albums, alarms } = useNotifier(model)
  return albums.length === 0 && <ErrorRetryWidget retryCallback={alarms.refresh} />
}
