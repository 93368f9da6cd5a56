import type { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import { MainTidbitsModel } from '#business/model/video/MainTidbitsModel.ts'
import { VideoModel } from '#business/model/video/VideoModel.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { isSafeAddress, links } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { SafeNotify } from '#system/utils/SafeNotify.ts'

interface Options {
  /** Hears the link before a page of the app opens. */
  onToModule?: (link: string) => void
}

/** Opens what a banner of the server leads to. */
export class BannerToPage {
  static async toPage({ type, link, title }: HomeBannerV1, { onToModule }: Options = {}): Promise<void> {
    if (link === null) return
    if (type === 'activity') {
      if (isSafeAddress(link)) RouteToPage.toActivityWegPage(link, { title })
      else KToast.show(K.server_error_tip)
    } else if (type === 'jumpmodule') {
      if (onToModule) SafeNotify.notify1(onToModule, link)
      RouteManager.instance.jumpByUrl(link, { replace: false })
    } else if (type === 'h5') {
      if (!isSafeAddress(link) || !(await links.open(link))) KToast.show(K.server_error_tip)
    } else if (type === 'video') {
      await BannerToPage.#openVideo(link)
    }
  }

  /** The video, and behind it the tidbits one after the other. */
  static readonly #openVideo = AsyncLimitCall.wrap2(async (videoId: string) => {
    let isWanted = true
    const waiting = new LoadingWidget({ after: 200, onCancel: () => (isWanted = false) })
    const { success, data: video } = await waiting.during(VideoModel.obtainVideoDetail(videoId))
    if (!isWanted) return
    if (!success || video === null) {
      KToast.show(K.server_error_tip)
      return
    }
    const queue = new MainTidbitsModel()
    queue.setFilterData([video])
    RouteToPage.toPage('video/detail', {
      params: { entitis: queue.queueData, position: 0, source: 1, nextpageloader: queue.nextPage },
    })
  }, undefined)
}
