import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'

/** Shows one web page in the app: an agreement, a help page. */
export function openWebView({ url, title }: { url: string; title: string }): EntryHandle {
  return RouteManager.instance.open({
    load: async () => {
      const { openAddress } = await import('./WebViewPage.tsx')
      return { open: (_params, life) => openAddress(url, title, life) }
    },
  })
}
