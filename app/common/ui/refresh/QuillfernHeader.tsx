import { type PullState, type RefreshHeader, useNotifier } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { ZestyRefreshHeaderWidget } from './ZestyRefreshHeaderWidget.tsx'

interface Look {
  isUseColorLoading?: boolean
}

/** The app's own header of a list that refreshes. */
export class QuillfernHeader implements RefreshHeader {
  readonly extent: number = 60
  readonly triggerDistance: number = 70
  readonly completeDuration = 700
  readonly build: (pull: PullState) => React.ReactNode

  constructor(isLoading: boolean, { isUseColorLoading = true }: Look = {}, statusBarHeight = 0) {
    this.extent += statusBarHeight
    this.triggerDistance += statusBarHeight
    this.build = (pull) => (
      <PulledHeader pull={pull} isLoading={isLoading} isUseColorLoading={isUseColorLoading} />
    )
  }

  /** For lists that begin under the status bar; white unless told otherwise. */
  static withStatusBar(isLoading: boolean, { isUseColorLoading = false }: Look = {}): QuillfernHeader {
    return new QuillfernHeader(isLoading, { isUseColorLoading }, ScreenUtil.statusBarHeight)
  }
}

interface Props {
  pull: PullState
  isLoading: boolean
  isUseColorLoading: boolean
}

/** Renders when the words change, not with every pixel of the pull. */
function PulledHeader({ pull, isLoading, isUseColorLoading }: Props) {
  const refreshState = useNotifier(pull, ({ mode }) => mode)
  const isOverDistance = useNotifier(pull, (now) => now.pulledExtent >= now.triggerDistance)
  return <ZestyRefreshHeaderWidget {...{ isLoading, isUseColorLoading, refreshState, isOverDistance }} />
}
