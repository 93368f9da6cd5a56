import { transport } from '../net/transport.ts'
import { isJsonObject } from '../record/record.ts'
import { isSafeAddress } from './links.ts'
import { service } from './service.ts'

export interface WebViewEvents {
  onLoadStart(): void
  /** From 0 to 1; 1 once the page is there, or its failure. */
  onProgress(progress: number): void
  /** The server answered with an error. Comes before the progress reaches 1. */
  onHttpError(): void
  /** Nothing answers at the address, or it is not a safe one. Comes before the progress reaches 1. */
  onAbort(): void
  /** The page posted a text on one of its channels. */
  onMessage?(channel: string, text: string): void
}

export interface WebViewOptions {
  /** The page posts on these by `window[channel].postMessage(text)`, from its first script on. */
  channels?: readonly string[]
  /** Keeps cookies and cache from visit to visit. */
  keepsData?: boolean
}

/** A web page inside a page of the app, hidden until it is shown. */
export interface WebView {
  /** Lies where the web page shall be seen; move it nowhere once it stands there. */
  readonly element: HTMLElement
  /** Loads the address, also once more. */
  load(): void
  stop(): void
  show(): void
  hide(): void
  /** Calls a function that the page has defined. */
  call(callback: string, text: string): void
  /** Nothing is heard or called any more. The element goes with the app's page that it stands in. */
  dispose(): void
}

export interface WebViews {
  /**
   * Channels and calls serve the origin of this address alone: whatever else the view comes to show, by a link or
   * a redirection, is neither heard nor called.
   */
  open(url: string, events: WebViewEvents, options?: WebViewOptions): WebView
}

/** A frame that can't lead the app away. Its page finds the names of its channels in `window.name`. */
export const webViews = service('webViews', {
  open(url, events, { channels = [], keepsData = false } = {}) {
    const element = document.createElement('iframe')
    element.style.cssText = 'width:100%;height:100%;border:0;background:#fff;visibility:hidden'
    // A page of the app's own origin could lift its sandbox. Without that right it has no origin to tell it by.
    const isForeign = URL.canParse(url) && new URL(url).origin !== location.origin
    const origin = isForeign ? new URL(url).origin : null
    element.setAttribute('sandbox', `allow-scripts allow-forms${isForeign ? ' allow-same-origin' : ''}`)
    element.toggleAttribute('credentialless', !keepsData)
    element.referrerPolicy = 'no-referrer'
    element.name = channels.join()

    /** A frame that comes anew has no past for the system back to lead to. */
    const goTo = (address: string) => {
      const place = new Comment()
      element.replaceWith(place)
      element.src = address
      place.replaceWith(element)
    }

    const hear = (message: MessageEvent<unknown>) => {
      if (message.source !== element.contentWindow || message.origin !== origin) return
      if (!isJsonObject(message.data)) return
      const { channel, text } = message.data
      if (typeof channel !== 'string' || typeof text !== 'string' || !channels.includes(channel)) return
      events.onMessage?.(channel, text)
    }

    let visit: AbortController | null = null
    const load = async () => {
      visit?.abort()
      visit = new AbortController()
      const { signal } = visit
      events.onLoadStart()
      if (!isSafeAddress(url)) {
        events.onAbort()
        return
      }
      window.addEventListener('message', hear, { signal })
      const loaded = new Promise((resolve) =>
        element.addEventListener('load', resolve, { once: true, signal }),
      )
      goTo(url)
      const answer = await probe(url, signal)
      // In WebKit a frame whose page didn't come never says "loaded".
      if (answer !== 'none') await loaded
      if (signal.aborted) return
      if (answer === 'error') events.onHttpError()
      if (answer === 'none') events.onAbort()
      events.onProgress(1)
    }
    return {
      element,
      load,
      stop() {
        visit?.abort()
        goTo('about:blank')
      },
      show() {
        element.style.visibility = ''
      },
      hide() {
        element.style.visibility = 'hidden'
      },
      call(callback, text) {
        if (origin && !visit?.signal.aborted) element.contentWindow?.postMessage({ callback, text }, origin)
      },
      dispose() {
        visit?.abort()
      },
    }
  },
})

/** A frame says "loaded" also of an error page, so its server is asked once more. */
async function probe(url: string, signal: AbortSignal): Promise<'page' | 'error' | 'none'> {
  const request = { signal, credentials: 'omit', referrerPolicy: 'no-referrer' } as const
  try {
    const response = await transport(url, request)
    response.body?.cancel().catch(() => {})
    return response.ok ? 'page' : 'error'
  } catch {
    // Most servers don't let other pages read their answer; that there is one can still be told.
    return transport(url, { ...request, mode: 'no-cors' }).then(
      () => 'page',
      () => 'none',
    )
  }
}
