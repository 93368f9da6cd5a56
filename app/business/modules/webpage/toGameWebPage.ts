import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'

/** Opens a web game. `onCloseGame` runs once, however the fan leaves it. */
export function toGameWebPage(url: string, { onCloseGame }: { onCloseGame?: () => void } = {}): EntryHandle {
  const page = RouteManager.instance.open({ load: () => import('./GameWebPage.tsx') }, { url })
  if (onCloseGame) void page.closed.then(onCloseGame)
  return page
}
