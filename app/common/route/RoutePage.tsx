import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import styles from './RoutePage.module.css'
import type { RoutePageModel } from './RoutePageModel.ts'

/** The page itself; until it is there, and when it can't be, something to look at and the way back. */
export function RoutePage({ model, onBack }: { model: RoutePageModel; onBack: () => void }) {
  const { state, content } = useNotifier(model)
  if (state === 'open') return content
  return (
    <div className={`${styles.page} ${styles[state]}`}>
      <button
        type="button"
        className={styles.back}
        style={{ top: ScreenUtil.statusBarHeight }}
        aria-label="返回"
        onClick={onBack}
      >
        <Picture name="black_back_ic" width={24} height={24} />
      </button>
      {state === 'loading' && <LoadingWidget />}
      {state === 'noScript' && <ErrorRetryWidget retryCallback={() => model.load()} />}
      {state === 'refused' && (
        <BasePageEmptyWidget emptyText="这个页面打不开了" actionText="返回" actionCallback={onBack} />
      )}
    </div>
  )
}
