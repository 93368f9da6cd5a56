import { useCallback } from 'react'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { useNotifier } from '#platform'
import styles from './WebLayers.module.css'
import type { WebViewPageModel } from './WebViewPageModel.ts'

/** The web page, and until it can be seen, what is to be said instead. */
export function WebLayers({ model }: { model: WebViewPageModel }) {
  const { view, state, loadingText } = useNotifier(model)
  const place = useCallback(
    (box: HTMLElement | null) => {
      // A frame that is moved loads again.
      if (box && view.element.parentElement !== box) box.append(view.element)
    },
    [view],
  )
  return (
    <div className={styles.layers}>
      {state === 'failed' && <ErrorRetryWidget retryCallback={model.load} />}
      {state === 'loading' && <LoadingWidget text={loadingText} />}
      <div ref={place} className={styles.web} />
    </div>
  )
}
