/*
 * Lists the past terms, each as a heading over a strip of its films that scrolls sideways. One
 * ListState loads the terms page by page, and its life ends with the page. Opening, going back,
 * scrolling and loading more are reported through one helper, which adds the source to each report
 * and the term where there is one.
 */
import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import type { CarefullyChosenResult } from '#business/bean/discover/CarefullyChosenResult.ts'
import { CarefullyChosenModel } from '#business/model/video/CarefullyChosenModel.ts'
import { CarefullyChosenReport } from '#business/report/discover/CarefullyChosenReport.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ScrollListener } from '#common/ui/list/ScrollListener.tsx'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { type OpenPage, useStatusBarStyle } from '#platform'
import styles from './DiscoverCarefullyChosenPage.module.css'
import { TermStrip } from './TermStrip.tsx'

/** `source` tells where the fan comes from: 1 home, 2 the discover tab; 0 when nobody says. */
export const open: OpenPage = ({ source: given }, life) => {
  // The parameter may be a text or absent: "2" gives 2, while undefined or "1.5" gives 0.
  const source = Number.isInteger(Number(given)) ? Number(given) : 0
  const report = (action: number, term: CarefullyChosenResult | null = null) =>
    CarefullyChosenReport.reportEx(action, { source, term_id: term?.term, term_name: term?.termName })
  const terms = life.own(new ListState(CarefullyChosenModel, { onLoadMoreAction: () => report(6) }))
  // Not awaited, so the page is drawn at once and fills when the terms arrive.
  void terms.refresh()
  report(1)

  // A strip gets two sources: 3 stands for the past terms as the origin of a feed, while the
  // page's own source goes along separately. The terms are passed as a function, so that a later
  // call also finds those loaded since. Only sideways scrolling is reported here, and not its
  // start.
  const termCard = (term: CarefullyChosenResult) => (
    <section className={styles.term}>
      <h2>{term.termName}</h2>
      <ScrollListener scrollCallback={({ isStart, isSideways }) => !isStart && isSideways && report(3, term)}>
        <TermStrip term={term} source={3} carefullyChosenSource={source} terms={() => terms.items} />
      </ScrollListener>
    </section>
  )
  // The outer listener drops sideways scrolling, which the strip's own listener has reported
  // already with its term.
  return (
    <AmberPage onBack={() => report(5)}>
      {/* It hears its strips too. */}
      <ScrollListener scrollCallback={({ isStart, isSideways }) => !isStart && !isSideways && report(4)}>
        <ItemList
          list={terms}
          item={termCard}
          height={191}
          empty={
            <BasePageEmptyWidget
              emptyText="往期精选还在路上"
              actionText="再看看"
              actionCallback={terms.refresh}
            />
          }
        />
      </ScrollListener>
    </AmberPage>
  )
}

/**
 * A component of its own, because the status bar hook has to run inside one and open is a plain
 * function.
 */
function AmberPage({ onBack, children }: { onBack: () => void; children: React.ReactNode }) {
  // White ones would be lost on the yellow corner.
  useStatusBarStyle('dark')
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <BackButton colour="white" onBack={onBack} />
        <h1>星港精选</h1>
      </header>
      <div className={styles.sheet}>{children}</div>
    </div>
  )
}
