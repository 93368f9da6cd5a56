/*
 * Shows the caller shows set on the phone above those the user has unlocked. A MyCallShowsModel
 * holds both; the page starts its first load and asks for another on the way back and after a show
 * was set. OwnThings arranges the two parts and offers the way out when there is nothing, while
 * the tiles call the model directly.
 */
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { CallShowMainReport } from '#business/report/callershow/CallShowMainReport.ts'
import { OwnThings } from '#business/ui/OwnThings.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { type OpenPage, useNotifier } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { whenBack } from '#system/utils/whenBack.ts'
import { isShort } from '../callShowLook.ts'
import { LocalTile, OwnedTile } from './CallShowTiles.tsx'
import styles from './MyCallShowPage.module.css'
import { MyCallShowsModel } from './MyCallShowsModel.ts'

/** A link brings `isFromMinePage` as a text. */
export const open: OpenPage = (params, life, page) => {
  // Turning the value into text first lets true and 'true' count alike; a missing one becomes
  // 'undefined' and counts as false.
  const isFromMinePage = String(params.isFromMinePage) === 'true'
  const model = life.own(new MyCallShowsModel(isFromMinePage ? 2 : 1))
  void model.owned.refresh()

  // Coming back may follow a removal in the pager, so what was loaded before can be out of date.
  whenBack(life, model.owned.reload)
  // The payload tells whether the setting succeeded; false or null changes nothing on the phone
  // and starts no reload.
  const valueListener = ({ payload }: { payload: boolean | null }) => void (payload && model.owned.reload())
  // What register returns goes to onEnd, so the listener doesn't outlive the page.
  life.onEnd(EasyEvents.register('add_call_show_setting', { valueListener }))

  const findSome = () => {
    // Has to be set before the report, which takes its source from this shared field.
    CallShowMainReport.sourceType = 2
    CallShowMainReport.reportEx(1)
    // From the mine page there is no list below, so one is opened; otherwise closing uncovers the
    // list that led here.
    if (isFromMinePage) RouteToPage.toPage('/call_show/main')
    else page.close()
  }
  return <MyCallShowPage model={model} onFindSome={findSome} />
}

function MyCallShowPage({ model, onFindSome }: { model: MyCallShowsModel; onFindSome: () => void }) {
  // settings can be null, and then no local tile is drawn; readPhone lets the user ask the phone
  // again.
  const { settings, owned } = useNotifier(model)
  // The staggered values are height by width, the inverse of the ratios in OwnedTile: 1 / 0.736 is
  // about 1.36 and 1 / 0.625 is 1.6. If they differ from the tiles, these no longer fit their
  // places.
  return (
    <BasePageWithTitleBarContainer title="我的来电" onBack={() => model.report(5)}>
      <OwnThings
        owned={owned}
        set={settings}
        readPhone={() => void model.readPhone()}
        pictures={{ set: 'mine_callshow_setting_ic', owned: 'mine_callshow_owned_ic' }}
        item={(video: VideoItemBean, index) => (
          <OwnedTile video={video} onTap={() => model.playOwned(video, index)} />
        )}
        staggered={(video) => (isShort(video) ? 1 / 0.736 : 1 / 0.625)}
        gap={8}
        columnGap={9}
        emptyText="您还没有明星来电哦，快去看看pick哪一个"
        onFindSome={onFindSome}
      >
        <div className={styles.local}>
          {settings?.map((setting) => (
            <LocalTile key={setting.id} setting={setting} model={model} />
          ))}
        </div>
      </OwnThings>
    </BasePageWithTitleBarContainer>
  )
}
