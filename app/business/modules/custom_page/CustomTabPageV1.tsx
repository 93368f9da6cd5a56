/*
 * Builds the custom tab: a fixed title above a pull-to-refresh list holding the swipe, the buttons
 * and the goods. openCustomTab makes one RefreshController and shares it between the tab's shown
 * callback and the list, so a return to the tab, a pull and a retry after a failure take the same
 * path through model.refresh(). The model's isMissing then decides what stands in the list: when
 * it is true, the swipe and the goods give way to the failure answer, and only the buttons stay.
 */
import { AnswerFailure } from '#business/base/answer/AnswerFailure.tsx'
import { BaseTabPageState } from '#business/base/tabs/BaseTabPageState.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { DragRefreshWidget } from '#common/ui/refresh/DragRefreshWidget.tsx'
import { LoadRet } from '#common/ui/refresh/LoadRet.ts'
import { type Life, RefreshController, serviceLocator, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { CustomPageButton } from './CustomPageButton.tsx'
import { CustomPageFont } from './CustomPageFont.ts'
import { CustomPageMall } from './CustomPageMall.tsx'
import { CustomPageModel } from './CustomPageModel.ts'
import { CustomPageSwipe } from './CustomPageSwipe.tsx'
import styles from './CustomTabPageV1.module.css'

/** Whoever comes back to the tab finds it at its top, and loaded anew. */
export function openCustomTab(life: Life) {
  const list = new RefreshController()
  const onPageShown = () => {
    list.refresh()
    ReportHolder.customPageReport.showPage()
  }
  life.own(new BaseTabPageState(2, { onPageShown })).start()
  // Reports the opening itself; onPageShown makes its own report each time it is called.
  ReportHolder.customPageReport.showPage()
  return <CustomTabPageV1 model={serviceLocator.get(CustomPageModel)} list={list} />
}

function CustomTabPageV1({ model, list }: { model: CustomPageModel; list: RefreshController }) {
  // Subscribes to the model, so a load that changes isMissing redraws the whole list content.
  const { isMissing } = useNotifier(model)
  return (
    <div className={styles.page}>
      <h1 className={styles.title} style={CustomPageFont.customPageTitle}>
        {K.custom_page_title}
      </h1>
      <div className={styles.list}>
        <DragRefreshWidget
          refreshController={list}
          refreshCallback={async () => {
            // Awaited first, because hasMore is read from the model afterwards and must describe
            // the load that has just ended.
            const success = await model.refresh()
            return new LoadRet({ success, hasMore: model.hasMore })
          }}
          loadMoreCallback={() => model.loadMore()}
          isFirstRefresh
          isComplete={isMissing}
          isFooterUseBackground
          slivers={
            <div className={styles.content}>
              {!isMissing && <CustomPageSwipe />}
              <CustomPageButton />
              {isMissing ? (
                <AnswerFailure answer={model} retry={() => list.refresh()} />
              ) : (
                <>
                  <h2 className={styles.heading} style={CustomPageFont.customPageGoodsTitle}>
                    {K.custom_page_goods_title}
                  </h2>
                  <CustomPageMall />
                </>
              )}
            </div>
          }
        />
      </div>
    </div>
  )
}
