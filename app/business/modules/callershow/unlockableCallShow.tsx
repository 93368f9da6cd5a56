/*
 * Describes one caller show to the shared unlock flow: its price, its request, its dialogs and
 * what follows success. Building the object sends nothing; the work sits in functions that the
 * flow calls later. `own` marks just this video, whereas `recheck` walks the list of unlocked
 * shows and marks the matches in `around`.
 */
import { AdScene } from '#business/ad/AdHelper.ts'
import { CallShowApi } from '#business/api/callershow/CallShowApi.ts'
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { ownCallShow } from '#business/model/callershow/ownCallShow.ts'
import { lumaroo_callshow_unlock } from '#business/report/callershow/lumaroo_callshow_unlock.ts'
import { Picture } from '#common/ui/Picture.tsx'
import type { Unlockable } from '../unlock/Unlockable.ts'
import styles from './unlockableCallShow.module.css'

/** What `unlock` needs to know of a caller show; after a login those around it may be the fan's, too. */
export function unlockableCallShow(
  video: VideoItemBean,
  around: readonly VideoItemBean[] = [video],
): Unlockable {
  const business = video.businessInfo
  return {
    type: business?.unlockType ?? UnlockType.Unknown,
    price: business?.unlockMoney ?? null,
    request: () => CallShowApi.unlock(video.videoId ?? ''),
    pause: { before: 0, after: 0 },
    own: () => ownCallShow(video),
    async recheck() {
      const owned = new Set<string | null>()
      // Until a page brings nothing new.
      for (let page = 1, known = -1; owned.size > known; page++) {
        // Starting at -1 lets page 1 be read while the set is still empty. If the pages bring 20,
        // 20 and 0 new ids, the size goes 20, 40, 40 and no fourth page is asked for. A page of
        // repeats ends the loop too.
        known = owned.size
        const { data } = await CallShowApi.unlockList(page, { noLogin: true })
        for (const { videoId } of data ?? []) {
          owned.add(videoId)
          for (const show of around) if (show.videoId === videoId) ownCallShow(show)
        }
      }
    },
    report: (action, step) => lumaroo_callshow_unlock.reportAll(action, step, video),
    loginSource: { coin: 17, energy: 16 },
    taskSource: 'callShow',
    adScene: AdScene.callShow,
    hasWhiteAdToasts: true,
    confirmation: {
      content: (price, currency) => (
        <>
          消耗<em>{price}</em>
          {currency}解锁?
        </>
      ),
      hasPicture: true,
    },
    success: {
      content: (
        <>
          <Picture
            name="callshow_unlock_success_decoration"
            width={180}
            height={104}
            className={styles.decoration}
          />
          恭喜你！解锁成功！
        </>
      ),
      button: { children: '设置明星来电' },
    },
  }
}
