import type { LoadMode, RefreshFooter } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { BottomLoadingWidget } from './BottomLoadingWidget.tsx'

interface Options {
  isUseBackground?: boolean
  noMore?: boolean
  success?: boolean
}

/** The app's own footer of a list that loads more. Believes its page, not the list. */
export class QuillfernFooter implements RefreshFooter {
  readonly extent = ScreenUtil.bottomBarHeight + 140
  readonly #options: Options

  constructor(options: Options = {}) {
    this.#options = options
  }

  build = (mode: LoadMode) => {
    const { isUseBackground = false, noMore = false, success = true } = this.#options
    return (
      <BottomLoadingWidget
        noMore={noMore}
        success={success}
        loadState={mode}
        isUseBackground={isUseBackground}
      />
    )
  }
}
