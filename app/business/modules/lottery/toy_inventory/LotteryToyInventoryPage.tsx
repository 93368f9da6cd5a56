/*
 * Lists the toys by series, each with its cover and count. Opening the page creates an answer
 * around the list request, hands it to the page's life and starts loading; AnswerLayout then
 * passes the lists to the series, and these pass single toys on.
 */
import { ToyRequest } from '#business/api/lottery/ToyRequest.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import { AnswerLayout } from '#business/base/answer/AnswerLayout.tsx'
import type { ToyListBean } from '#business/bean/lottery/ToyListBean.ts'
import { coverOf, type Toys } from '#business/bean/lottery/Toys.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { type OpenPage, useStatusBarStyle } from '#platform'
import { RoundBackButton } from '../ui/RoundBackButton.tsx'
import styles from './LotteryToyInventoryPage.module.css'

/**
 * A null series is skipped when drawing, as is a null toy within a series.
 */
type ToyLists = (ToyListBean | null)[]

export const open: OpenPage = (_params, life, page) => {
  // The answer belongs to the page's life and isn't disposed of here.
  const toys = life.own(new Answer<ToyLists>(ToyRequest.list))
  toys.loadForEachFan()
  return <LotteryToyInventoryPage toys={toys} onBack={() => page.close()} />
}

/** All toys there are, with how many the fan has of each. */
function LotteryToyInventoryPage({ toys, onBack }: { toys: Answer<ToyLists>; onBack: () => void }) {
  useStatusBarStyle('light')
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <RoundBackButton onTap={onBack} />
        <h1>已拥有</h1>
      </header>
      <div className={styles.panel}>
        <AnswerLayout answer={toys}>
          {(lists) => lists.map((series) => series && <Series key={series.name} {...series} />)}
        </AnswerLayout>
      </div>
    </div>
  )
}

/**
 * A series without toys still shows its heading. Its name is also its key in the list, so names
 * have to differ.
 */
function Series({ name, toys }: Pick<ToyListBean, 'name' | 'toys'>) {
  return (
    <section>
      <h2 className={styles.series}>{name}</h2>
      <div className={styles.toys}>{toys?.map((toy) => toy && <Toy key={toy.id} toy={toy} />)}</div>
    </section>
  )
}

function Toy({ toy }: { toy: Toys }) {
  // A missing count is shown as 0 and, like 0, doesn't get the owned style.
  const count = toy.count ?? 0
  return (
    <figure className={styles.toy}>
      <ImageExt url={coverOf(toy)} fit="fill" loadingDefaultSize={60} className={styles.picture} />
      <span className={`${styles.count} ${count > 0 ? styles.owned : ''}`}>{count}</span>
      <figcaption>{toy.name}</figcaption>
    </figure>
  )
}
