import { useNotifier, useProvided } from '#platform'
import styles from './CustomPageMall.module.css'
import { CustomPageModel } from './CustomPageModel.ts'
import { GoodsCard, GoodsEmptyCard } from './GoodsCard.tsx'

const placeholders = [0, 1, 2]

export function CustomPageMall() {
  const { goods } = useNotifier(useProvided(CustomPageModel))
  return (
    <div className={styles.grid}>
      {goods.map((data, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand on two pages
        <GoodsCard key={at} data={data} />
      ))}
      {goods.length === 0 && placeholders.map((at) => <GoodsEmptyCard key={at} />)}
    </div>
  )
}
