/*
 * Shows the feed as a scrolling list of films, one of which holds the player while the others show
 * a cover and a play button. The state object owns the player node and the choice of film; the
 * components pass touches, wheel turns and taps to it and redraw when it notifies them. When the
 * screen is turned, the same player moves out of its film into a layer above the list, and the
 * list becomes inert.
 */
import { ItemList } from '#business/base/ItemList.tsx'
import type { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { type OpenPage, useNotifier } from '#platform'
import { DateUtil } from '#system/utils/DateUtil.ts'
import styles from './CarefullyChosenFeedPage.module.css'
import { CarefullyChosenFeedState, filmHeight } from './CarefullyChosenFeedState.ts'
import type { FeedOptions } from './openCarefullyChosenFeed.ts'

export const open: OpenPage<FeedOptions> = (options, life, page) => {
  const feed = life.own(new CarefullyChosenFeedState(options, life))
  feed.start()
  // On the turned screen, leaving means turning back first: the page stays, and the next attempt
  // closes it.
  page.onLeave(() => {
    if (!feed.control.isFullScreen) return 'leave'
    feed.control.turnScreen()
    return 'stay'
  })
  return <Feed feed={feed} />
}

function Feed({ feed }: { feed: CarefullyChosenFeedState }) {
  const isFull = useNotifier(feed.control, ({ isFullScreen }) => isFullScreen)
  // touches holds the fingers still on the screen, so lifting one of two keeps the list under the
  // finger.
  const release = ({ touches }: React.TouchEvent) => feed.touch(touches.length > 0)
  return (
    <div className={styles.page}>
      <div className={styles.list} inert={isFull}>
        <Title feed={feed} />
        <div
          className={styles.films}
          onTouchStart={() => feed.touch(true)}
          onTouchEnd={release}
          onTouchCancel={release}
          onWheel={() => feed.touch(false)}
        >
          <ItemList
            list={feed}
            item={(entry, index) => <Film feed={feed} entry={entry} index={index} />}
            height={filmHeight}
          />
        </div>
      </div>
      {isFull && <FullScreen feed={feed} />}
    </div>
  )
}

function Title({ feed }: { feed: CarefullyChosenFeedState }) {
  // Selects the title alone, so the bar need not redraw for other changes of the feed.
  const title = useNotifier(feed, (now) => now.title)
  return (
    <header className={styles.bar}>
      <BackButton onBack={() => void feed.control.report(10)} />
      <h1>{title}</h1>
    </header>
  )
}

function FullScreen({ feed }: { feed: CarefullyChosenFeedState }) {
  return <div className={styles.full}>{useNotifier(feed).player}</div>
}

interface FilmProps {
  feed: CarefullyChosenFeedState
  entry: CarefullyFeedBean
  index: number
}

function Film({ feed, entry: { videoInfo }, index }: FilmProps) {
  // Listens to the feed and not to control: when the screen turns, the feed starts the player
  // again and notifies, and isFullScreen is read afresh then.
  const { playingIndex, player, control } = useNotifier(feed)
  // An entry without videoInfo still draws a film of full height, which the list's fixed height
  // relies on.
  const { jpg = null, duration = null, name = null } = videoInfo ?? {}
  return (
    <article className={styles.film}>
      <div className={styles.picture}>
        {index === playingIndex && !control.isFullScreen ? (
          player
        ) : (
          <>
            <ImageExt url={jpg} width="100%" height="100%" loadingDefaultSize={100} />
            <div className={styles.shade}>
              {duration !== null && <time>{DateUtil.format(duration * 1000)}</time>}
            </div>
            <button
              type="button"
              className={styles.play}
              aria-label={`播放 ${name ?? ''}`}
              onClick={() => feed.choose(index)}
            >
              <Picture name="video_play_ic" width={46} height={46.5} />
            </button>
          </>
        )}
      </div>
      <p className={styles.name}>
        <span>{name}</span>
      </p>
    </article>
  )
}
