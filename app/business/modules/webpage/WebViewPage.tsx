import { type ReactNode, useCallback } from 'react'
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { type Life, type OpenPage, useNotifier } from '#platform'
import styles from './WebViewPage.module.css'
import { WebViewPageModel } from './WebViewPageModel.ts'

/** Opened by links, which carry the address in Base64. */
export const open: OpenPage = ({ url, title }, life) =>
  openAddress(typeof url === 'string' ? decode(url) : '', typeof title === 'string' ? title : '', life)

export function openAddress(url: string, title: string, life: Life): ReactNode {
  const model = life.own(new WebViewPageModel(url))
  model.load()
  return <WebViewPage model={model} title={title} />
}

function WebViewPage({ model, title }: { model: WebViewPageModel; title: string }) {
  const { view, isFailed, loadingText } = useNotifier(model)
  const place = useCallback(
    (box: HTMLElement | null) => {
      // A frame that is moved loads again.
      if (box && view.element.parentElement !== box) box.append(view.element)
    },
    [view],
  )
  return (
    <BasePageWithTitleBarContainer title={title}>
      <div className={styles.layers}>
        {isFailed ? (
          <ErrorRetryWidget retryCallback={() => model.load()} />
        ) : (
          <LoadingWidget text={loadingText} />
        )}
        <div ref={place} className={styles.web} />
      </div>
    </BasePageWithTitleBarContainer>
  )
}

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
