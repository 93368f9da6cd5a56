import { transport } from '../net/transport.ts'
import { isSafeAddress } from './links.ts'
import { service } from './service.ts'

export interface WebViewEvents {
  onLoadStart(): void
  /** From 0 to 1; 1 once the page is there, or its failure. */
  onProgress(progress: number): void
  /** The page could not be had, or its server answered with an error. Comes before the progress reaches 1. */
  onHttpError(): void
}

/** A web page inside a page of the app. It shows itself whenever a load has finished. */
export interface WebView {
  /** Lies where the web page shall be seen; move it nowhere once it stands there. */
  readonly element: HTMLElement
  /** Loads the address, also once more. */
  load(): void
  stop(): void
  hide(): void
  dispose(): void
}

export interface WebViews {
  /** Starts without the cookies and the cache of earlier visits. */
  open(url: string, events: WebViewEvents): WebView
}

/** A frame that can't lead the app away. */
export const webViews = service('webViews', {
  open(url, events) {
    const element = document.createElement('iframe')
    element.style.cssText = 'width:100%;height:100%;border:0;background:#fff;visibility:hidden'
    // A page of the app's own origin could lift its sandbox.
    const isForeign = URL.canParse(url) && new URL(url).origin !== location.origin
    element.setAttribute('sandbox', `allow-scripts allow-forms${isForeign ? ' allow-same-origin' : ''}`)
    element.setAttribute('credentialless', '')
    element.referrerPolicy = 'no-referrer'

    /** A frame that comes anew has no past for the system back to lead to. */
    const goTo = (address: string) => {
      const place = new Comment()
      element.replaceWith(place)
      element.src = address
      place.replaceWith(element)
    }

    let visit: AbortController | null = null
    const load = async () => {
      visit?.abort()
      visit = new AbortController()
      const { signal } = visit
      events.onLoadStart()
      if (!isSafeAddress(url)) {
        events.onHttpError()
        return
      }
      const loaded = new Promise((resolve) =>
        element.addEventListener('load', resolve, { once: true, signal }),
      )
      goTo(url)
      const [answers] = await Promise.all([isThere(url, signal), loaded])
      if (signal.aborted) return
      if (!answers) events.onHttpError()
      element.style.visibility = 'visible'
      events.onProgress(1)
    }
    return {
      element,
      load,
      stop() {
        visit?.abort()
        goTo('about:blank')
      },
      hide() {
        element.style.visibility = 'hidden'
      },
      dispose() {
        visit?.abort()
        element.remove()
      },
    }
  },
})

/** A frame says "loaded" also of an error page, so its server is asked once more. */
async function isThere(url: string, signal: AbortSignal): Promise<boolean> {
  const request = { signal, credentials: 'omit', referrerPolicy: 'no-referrer' } as const
  try {
    const response = await transport(url, request)
    response.body?.cancel().catch(() => {})
    return response.ok
  } catch {
    // Most servers don't let other pages read their answer; that there is one can still be told.
    return transport(url, { ...request, mode: 'no-cors' }).then(
      () => true,
      () => false,
    )
  }
}
