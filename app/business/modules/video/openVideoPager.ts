import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle, Life } from '#platform'
import type { VideoPagerOptions } from './options.ts'

/** Opens the full-screen videos. `closed` brings what a cover closed the page with. */
export function openVideoPager<R = unknown>(options: VideoPagerOptions): EntryHandle<R> {
  const load = async () => {
    const { VideoDetailPage } = await import('./VideoDetailPage.tsx')
    return {
      open: (_params: object, life: Life, page: EntryHandle) => VideoDetailPage.open(options, life, page),
    }
  }
  return RouteManager.instance.open<R>({ load })
}
