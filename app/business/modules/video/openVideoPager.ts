import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'
import { covers } from './covers/covers.ts'
import type { VideoPagerOptions } from './options.ts'

/** Opens the full-screen videos. `closed` brings what a cover closed the page with. */
export function openVideoPager<R = unknown>(options: VideoPagerOptions): EntryHandle<R> {
  const loadCover = options.cover ?? covers[options.mode ?? 'Normal']
  const load = async () => {
    // The way back lies on the cover: without it there is no page.
    const [{ VideoDetailPage }] = await Promise.all([import('./VideoDetailPage.tsx'), loadCover?.()])
    return VideoDetailPage
  }
  return RouteManager.instance.open({ load }, options, { statusBarStyle: 'light' }) as EntryHandle<R>
}
