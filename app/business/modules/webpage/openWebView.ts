import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'

/** Shows one web page in the app: an agreement, a help page. */
export function openWebView(page: { url: string; title: string }): EntryHandle {
  return RouteManager.instance.open(
    { load: async () => (await import('./WebViewPage.tsx')).WebViewPage },
    page,
  )
}
