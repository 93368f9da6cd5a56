import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import { ItemList } from '#business/base/ItemList.tsx'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { CallShowMainReport } from '#business/report/call_show/CallShowMainReport.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { type OpenPage, useNotifier } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { isShort } from '../callShowLook.ts'
import { LocalTile, OwnedTile } from './CallShowTiles.tsx'
import styles from './MyCallShowPage.module.css'
import { MyCallShowsModel } from './MyCallShowsModel.ts'

/** A link brings `isFromMinePage` as a text. */
export const open: OpenPage = (params, life, page) => {
  const isFromMinePage = String(params.isFromMinePage) === 'true'
  const model = life.own(new MyCallShowsModel(isFromMinePage ? 2 : 1))
  void model.owned.refresh()

  const valueListener = ({ payload }: { payload: boolean | null }) => void (payload && model.reload())
  EasyEvents.register('add_call_show_setting', { valueListener })
  life.onEnd(() => EasyEvents.unregister('add_call_show_setting', { listener: valueListener }))

  const findSome = () => {
    CallShowMainReport.sourceType = 2
    CallShowMainReport.reportEx(1)
    if (isFromMinePage) RouteManager.instance.jump('/call_show/main')
    else page.close()
  }
  return <MyCallShowPage model={model} onFindSome={findSome} />
}

function MyCallShowPage({ model, onFindSome }: { model: MyCallShowsModel; onFindSome: () => void }) {
  const settings = useNotifier(model).settings ?? []
  const hasOwned = useNotifier(model.owned, ({ items }) => items.length > 0)
  return (
    <BasePageWithTitleBarContainer title="我的来电" onBack={() => model.report(5)}>
      <ItemList
        list={model.owned}
        header={
          settings.length > 0 && (
            <>
              <Heading picture="mine_callshow_setting_ic" text="已设置" />
              <div className={styles.local}>
                {settings.map((setting) => (
                  <LocalTile key={setting.id} setting={setting} model={model} />
                ))}
              </div>
            </>
          )
        }
        above={hasOwned && <Heading picture="mine_callshow_owned_ic" text="已购买" />}
        item={(video: VideoItemBean, index) => (
          <OwnedTile video={video} onTap={() => model.playOwned(video, index)} />
        )}
        staggered={(video) => (isShort(video) ? 1 / 0.736 : 1 / 0.625)}
        gap={8}
        columnGap={9}
        sides={18}
        empty={
          settings.length === 0 && (
            <div className={styles.nothing}>
              <BasePageEmptyWidget
                emptyText="您还没有明星来电哦，快去看看pick哪一个"
                actionText="去看看"
                actionCallback={onFindSome}
              />
            </div>
          )
        }
      />
    </BasePageWithTitleBarContainer>
  )
}

const Heading = ({ picture, text }: { picture: string; text: string }) => (
  <h2 className={styles.heading}>
    <Picture name={picture} width={24} />
    {text}
  </h2>
)
