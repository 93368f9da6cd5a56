import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { type EntryHandle, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { PageBoundary } from './PageBoundary.tsx'
import styles from './RoutePage.module.css'
import type { RoutePageModel } from './RoutePageModel.ts'

/** The page itself; until it is there, and when it can't be, something to look at and the way back. */
export function RoutePage({
  model,
  page,
  isDark,
  canLeave,
}: {
  model: RoutePageModel
  page: EntryHandle
  /** Waits in the dark, as what comes is. */
  isDark: boolean
  /** Something lies below it. */
  canLeave: () => boolean
}) {
  const { state, content } = useNotifier(model)
  if (state === 'open') return <PageBoundary onBreak={() => model.refuse()}>{content}</PageBoundary>
  return (
    <div className={`${styles.page} ${styles[state]} ${isDark ? styles.dark : ''}`}>
      {canLeave() && (
        <div className={styles.back}>
          <BackButton colour={isDark && state === 'loading' ? 'white' : 'black'} />
        </div>
      )}
      {state === 'loading' && <LoadingWidget backgroundColor={isDark ? '#000' : '#fff'} />}
      {state === 'noScript' && <ErrorRetryWidget retryCallback={() => model.load()} />}
      {state === 'refused' && (
        <BasePageEmptyWidget
          emptyText="这个页面打不开了"
          actionText={canLeave() ? '返回' : K.retry}
          actionCallback={() => (canLeave() ? page.close() : void model.load())}
        />
      )}
    </div>
  )
}
