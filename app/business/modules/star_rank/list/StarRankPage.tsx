/*
 * Opens the list of ranking periods and keeps it current. The list is fetched at the start,
 * reloaded through whenBack, and looked over every 30 seconds for periods that are outdated. List
 * and timer both end with the page's life.
 */
import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import type { StarRankData } from '#business/bean/star_rank/StarRankData.ts'
import { StarRankPageModel } from '#business/model/star_rank/StarRankPageModel.ts'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import type { OpenPage } from '#platform'
import { whenBack } from '#system/utils/whenBack.ts'
import { NoPeriod } from '../ui/NoPeriod.tsx'
import { StarRankItem } from './StarRankItem.tsx'
import styles from './StarRankPage.module.css'

/** The ranking periods, as the server orders them. What begins or ends meanwhile is loaded anew. */
export const open: OpenPage = (_params, life) => {
  const periods = life.own(new ListState(StarRankPageModel))
  void periods.refresh()
  whenBack(life, periods.reload)
  // A covered page skips its turn and asks nothing of the server; a later turn catches up once it
  // is uncovered. Without outdated periods no request is made either.
  const timer = setInterval(() => {
    if (!life.covered && periods.items.some(({ isOutdated }) => isOutdated)) void periods.reload()
  }, 30_000)
  // Otherwise the interval would go on after the page is gone.
  life.onEnd(() => clearInterval(timer))

  return (
    <PageTitle title="明星PK榜">
      <div className={styles.list}>
        <ItemList
          list={periods}
          item={periodCard}
          gap={10}
          sides={12}
          above={<div className={styles.top} />}
          empty={<NoPeriod />}
        />
      </div>
    </PageTitle>
  )
}

const periodCard = (period: StarRankData) => <StarRankItem period={period} />
