/*
 * Wraps a platform web view in a notifier, turning its load events into a failure flag and a
 * progress text. Each load starts a ten-second timer before the view is told to load, and full
 * progress without a failure stops that timer and reveals the view. Errors and the timer both end
 * in `#fail`, which sets the flag and tells the listeners.
 */
import { ChangeNotifier, type WebView, webViews } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

const log = (msg: string) => LogUtil.log({ tag: 'WebViewPage', msg })

/** What `WebViewPage` shows over its web page: how far it is, or that it failed. */
export class WebViewPageModel extends ChangeNotifier {
  readonly view: WebView
  isFailed = false
  loadingText: string = K.loading
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(url: string) {
    super()
    this.view = webViews.open(url, {
      onLoadStart: () => this.#fail(false),
      onProgress: (progress) => this.#onLoading(progress),
      onHttpError: () => this.#onError(),
      onAbort: () => this.#onError(),
    })
  }

  /** Loads the page; also after a failure. */
  load(): void {
    this.#waitTimeOut()
    this.view.load()
  }

  override dispose(): void {
    clearTimeout(this.#timer)
    this.view.dispose()
    super.dispose()
  }

  #onLoading(progress: number): void {
    log(`--- loading progress ===${progress}`)
    // Progress is a fraction, so 0.256 reads 加载中26%.
    this.loadingText = `加载中${Math.round(progress * 100)}%`
    if (progress === 1) {
      if (this.isFailed) this.view.hide()
      else {
        clearTimeout(this.#timer)
        this.view.show()
      }
    }
    this.notifyListeners()
  }

  #onError(): void {
    log('--- webview error ----')
    this.#fail(true)
  }

  #fail(isFailed: boolean): void {
    this.isFailed = isFailed
    this.notifyListeners()
  }

  #waitTimeOut(): void {
    log('--- time wait ----')
    // Without this a second load would leave the first timer running, and that one could fail the
    // retry early.
    clearTimeout(this.#timer)
    this.#timer = setTimeout(() => {
      log('--- time out ----')
      this.#fail(true)
      this.view.stop()
      this.view.hide()
    }, 10_000)
  }
}
