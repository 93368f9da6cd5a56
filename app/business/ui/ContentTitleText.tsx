import { Chevron } from '#common/ui/Chevron.tsx'
import { type TextStyle, UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { K } from '#resources/lang/K.ts'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import styles from './ContentTitleText.module.css'

/** The title of a block whose whole content is a page of its own. */
export function ContentTitleText({ title, onClickMore }: { title: string; onClickMore: () => void }) {
  return (
    <div className={styles.row}>
      <ContentTitleTextNoMore title={title} />
      <button
        type="button"
        className={styles.more}
        style={UIFontConfig.homePageMore}
        onClick={() => SafeNotify.notify0(onClickMore)}
        aria-label={`${title}，${K.homepageMore}`}
      >
        {K.homepageMore}
        <Chevron />
      </button>
    </div>
  )
}

export function ContentTitleTextNoMore({ title, style }: { title: string; style?: TextStyle }) {
  return (
    <h2 className={styles.title} style={style ?? UIFontConfig.homePageContentTitle}>
      {title}
    </h2>
  )
}
