import type { CarefullyChosenResult } from '#business/bean/discover/CarefullyChosenResult.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { DiscoverGridItemWidget, type FeaturedVideoProps } from './DiscoverGridItemWidget.tsx'
import styles from './TermStrip.module.css'

interface Props extends Omit<FeaturedVideoProps, 'termId' | 'termName'> {
  term: CarefullyChosenResult
}

/** The videos of one featured term, side by side. */
export function TermStrip({ term, ...given }: Props) {
  const videos = term.list ?? []
  if (videos.length === 0) return null
  return (
    <div className={styles.strip}>
      <ListViewWithMargin
        itemCount={videos.length}
        itemBuilder={(index) => (
          <DiscoverGridItemWidget
            video={videos[index]}
            termId={term.term}
            termName={term.termName}
            {...given}
          />
        )}
        marginLeft={12}
        marginRight={12}
        separator={6}
      />
    </div>
  )
}
