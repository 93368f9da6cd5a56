/** Puts a page's channels before its own first script, where a native host puts them too. */
export function withChannels(html: string, isAppFramed = false): string {
  const script = `<script>(${connect})(${isAppFramed})</script>`
  return html.replace(/^(\s*<!doctype html>)?/i, (doctype) => doctype + script)
}

/** Runs in the page. The frame's name lists the channels; each answer calls a function that the page has defined. */
function connect(isAppFramed: boolean): void {
  // In a frame within the app's own, the page around could call any function of this one.
  if (parent !== top && !isAppFramed) return
  const builtIn = new Set(Object.getOwnPropertyNames(window))
  for (const channel of window.name.split(',')) {
    const postMessage = (text: unknown) => parent.postMessage({ channel, text: String(text) }, '*')
    if (channel !== '') Reflect.set(window, channel, { postMessage })
  }
  addEventListener('message', ({ source, data }) => {
    if (source !== parent || typeof data?.callback !== 'string' || builtIn.has(data.callback)) return
    Reflect.get(window, data.callback)?.(data.text)
  })
}
