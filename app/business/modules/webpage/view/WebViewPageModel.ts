import { ChangeNotifier, isSafeAddress, type WebView, webViews } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

interface Options {
  /** What the web page can post on, and who hears it. */
  channels?: ReadonlyMap<string, (message: string) => Promise<void>>
  keepsData?: boolean
  /** An error page of the server is shown as it is. */
  showsHttpErrors?: boolean
  /** How long a loaded page may draw itself before it is seen, in milliseconds. */
  restsFor?: number
  /** Of the percentage. */
  decimals?: number
}

const log = (msg: string) => LogUtil.log({ tag: 'WebViewPage', msg })

/** A web page within a page of the app: how far it is, or that it failed. */
export class WebViewPageModel extends ChangeNotifier {
  readonly view: WebView
  state: 'loading' | 'shown' | 'failed' = 'loading'
  loadingText: string = K.loading
  readonly #options: Options
  /** Gives the page up, or shows it once it has rested. */
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(url: string, options: Options = {}) {
    super()
    if (!isSafeAddress(url)) throw new TypeError('no address that may be shown')
    this.#options = options
    const { channels = new Map(), keepsData, showsHttpErrors = false } = options
    this.view = webViews.open(
      url,
      {
        onLoadStart: () => this.#become('loading'),
        onProgress: (progress) => this.#onLoading(progress),
        onHttpError: () => (showsHttpErrors ? log(`--- webview Error: ${url}`) : this.#fail()),
        onAbort: () => this.#fail(),
        onMessage: (channel, text) => void channels.get(channel)?.(text),
      },
      { channels: [...channels.keys()], keepsData },
    )
  }

  /** Loads the page; also after a failure. */
  load = (): void => {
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
    const { decimals = 0, restsFor = 0 } = this.#options
    this.loadingText = `加载中${(progress * 100).toFixed(decimals)}%`
    if (progress === 1) {
      clearTimeout(this.#timer)
      if (this.state === 'failed') this.view.hide()
      else if (restsFor === 0) this.#show()
      else this.#timer = setTimeout(() => this.#show(), restsFor)
    }
    this.notifyListeners()
  }

  #show(): void {
    this.view.show()
    this.#become('shown')
  }

  #fail(): void {
    log('--- webview error ----')
    this.#become('failed')
  }

  #become(state: WebViewPageModel['state']): void {
    this.state = state
    this.notifyListeners()
  }

  #waitTimeOut(): void {
    log('--- time wait ----')
    clearTimeout(this.#timer)
    this.#timer = setTimeout(() => {
      log('--- time out ----')
      this.view.stop()
      this.view.hide()
      this.#become('failed')
    }, 10_000)
  }
}
