import { type EntryHandle, rootNavigator } from '#platform'
import { openAddress } from './WebViewPage.tsx'

/** Shows one web page in the app: an agreement, a help page. */
export function openWebView({ url, title }: { url: string; title: string }): EntryHandle {
  return rootNavigator.push((life) => openAddress(url, title, life))
}
