import type { ReactNode } from 'react'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { Pager } from '#common/ui/swiper/Pager.tsx'
import { type EntryHandle, type Life, type OpenPage, useNotifier } from '#platform'
import { GuideManager } from '../guide/GuideManager.ts'
import { VideoSlideGuide } from '../guide/VideoSlideGuide.tsx'
import type { VideoPagerOptions } from './options.ts'
import { PlayMode } from './PlayMode.ts'
import styles from './pager/VideoDetailPage.module.css'
import { VideoDetailPageModel } from './pager/VideoDetailPageModel.ts'
import { PlayerView } from './player/PlayerView.tsx'

/** One full-screen video after the other, swiped upwards. */
export class VideoDetailPage {
  /** Its content for a page that already stands: `life` ends with the pager, `page` is what its back buttons close. */
  static open(options: VideoPagerOptions, life: Life, page: EntryHandle | null = null): ReactNode {
    const model = life.own(new VideoDetailPageModel(options, life, page))
    model.start()
    return <VideoPager model={model} hint={openHint(model, options, life)} />
  }
}

/** Tells a newcomer that more videos come from below. Who never touches this pager sees it again in the next. */
function openHint(
  { count, control }: VideoDetailPageModel,
  { mode = PlayMode.Normal }: VideoPagerOptions,
  life: Life,
): VideoSlideGuide | null {
  if (mode === PlayMode.Feed || count < 2 || !control.current?.m3u8Path) return null
  const hint = GuideManager.getInstance().getGuide(VideoSlideGuide)
  void hint.show({ source: mode === PlayMode.Normal ? 7 : 6 })
  life.onEnd(() => hint.hide())
  return hint
}

/** The route's parameters keep the names that older callers know. */
export const open: OpenPage = ({ entitis, position, source, nextpageloader }, life, page) => {
  if (!Array.isArray(entitis) || entitis.length === 0) throw new TypeError('there is no video to show')
  return VideoDetailPage.open(
    {
      entities: entitis as VideoItemBean[],
      position: typeof position === 'number' && entitis[position] ? position : 0,
      source: typeof source === 'number' ? source : 0,
      nextPageLoader: typeof nextpageloader === 'function' ? async () => nextpageloader() : undefined,
    },
    life,
    page,
  )
}

function VideoPager({ model, hint }: { model: VideoDetailPageModel; hint: VideoSlideGuide | null }) {
  useNotifier(model)
  const isFull = useNotifier(model.control, ({ isFullScreen }) => isFullScreen)
  return (
    <div className={styles.page} onPointerDownCapture={() => void hint?.dismiss()}>
      <div className={isFull ? `${styles.screen} ${styles.turned}` : styles.screen}>
        <Pager
          axis="y"
          count={model.count}
          index={model.index}
          locked={!model.canScroll}
          onSelect={(index) => {
            void hint?.dismiss()
            model.onSelect(index)
          }}
          onPastEnd={() => model.onPastEnd()}
          page={(index) => model.playerAt(index) && <PlayerAt model={model} index={index} />}
        />
      </div>
      {hint?.build()}
    </div>
  )
}

/** React keeps what an empty place last showed, so that must not be the player itself. */
function PlayerAt({ model, index }: { model: VideoDetailPageModel; index: number }) {
  const player = model.playerAt(index)
  return player && <PlayerView player={player} />
}
