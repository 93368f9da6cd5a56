import type { ReactNode } from 'react'
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import type { Life, OpenPage } from '#platform'
import { WebLayers } from './view/WebLayers.tsx'
import { WebViewPageModel } from './view/WebViewPageModel.ts'

/** One web page under a title. */
export const WebViewPage = {
  open({ url, title }: { url: string; title: string }, life: Life): ReactNode {
    const model = life.own(new WebViewPageModel(url))
    model.load()
    return (
      <BasePageWithTitleBarContainer title={title}>
        <WebLayers model={model} />
      </BasePageWithTitleBarContainer>
    )
  },
}

/** Opened by links, which carry the address in Base64. */
export const open: OpenPage = ({ url, title }, life) =>
  WebViewPage.open(
    { url: typeof url === 'string' ? decode(url) : '', title: typeof title === 'string' ? title : '' },
    life,
  )

/** Either Base64 alphabet, with or without padding; empty when it is neither. */
function decode(base64: string): string {
  try {
    // A plus sign in a link's query arrives as a blank.
    const bytes = atob(base64.replaceAll(/[ -]/g, '+').replaceAll('_', '/'))
    return new TextDecoder('utf-8', { fatal: true }).decode(
      Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)),
    )
  } catch {
    return ''
  }
}
