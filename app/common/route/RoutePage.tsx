import { CircularImageButtonBigClick } from '#common/ui/button/CircularImageButtonBigClick.tsx'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { type EntryHandle, useNotifier } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import styles from './RoutePage.module.css'
import type { RoutePageModel } from './RoutePageModel.ts'

/** The page itself; until it is there, and when it can't be, something to look at and the way back. */
export function RoutePage({
  model,
  page,
  canLeave,
}: {
  model: RoutePageModel
  page: EntryHandle
  /** Something lies below it. */
  canLeave: () => boolean
}) {
  const { state, content } = useNotifier(model)
  if (state === 'open') return content
  const leave = () => page.close()
  return (
    <div className={`${styles.page} ${styles[state]}`}>
      {canLeave() && (
        <div className={styles.back} style={{ top: ScreenUtil.statusBarHeight }}>
          <CircularImageButtonBigClick
            image="black_back_ic"
            size={44}
            imageSize={24}
            label="返回"
            onTap={leave}
          />
        </div>
      )}
      {state === 'loading' && <LoadingWidget />}
      {state === 'noScript' && <ErrorRetryWidget retryCallback={() => model.load()} />}
      {state === 'refused' && (
        <BasePageEmptyWidget emptyText="这个页面打不开了" actionText="返回" actionCallback={leave} />
      )}
    </div>
  )
}
