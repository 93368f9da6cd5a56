import type { EntryHandle } from '#platform'
import type { WebPageListener } from '../webpagelistener/WebPageListener.ts'
import { WebViewPageModel } from './WebViewPageModel.ts'

/** Loads a web page that can ask the app what its listener answers. */
export function openBridged(
  url: string,
  listener: WebPageListener | null,
  page: EntryHandle,
): WebViewPageModel {
  const model: WebViewPageModel = new WebViewPageModel(url, {
    channels: listener?.getJsChanels(page, (callback, text) => model.view.call(callback, text)),
    keepsData: true,
    showsHttpErrors: true,
    restsFor: 1000,
    decimals: 2,
  })
  model.load()
  return model
}
