// What older web views lack of what the app takes for granted. Loaded before everything else.

function standIn<T extends object, N extends keyof T>(owner: T, name: N, value: T[N]): void {
  if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true })
}

type List = unknown[]
standIn(Array.prototype, 'toReversed', function (this: List) {
  return [...this].reverse()
})
standIn(Array.prototype, 'toSorted', function (this: List, compare) {
  return [...this].sort(compare)
})
standIn(Array.prototype, 'toSpliced', function (this: List, ...change: [number, number, ...List]) {
  const list = [...this]
  list.splice(...change)
  return list
})
standIn(Array.prototype, 'with', function (this: List, index, value) {
  const list = [...this]
  list[index < 0 ? list.length + index : index] = value
  return list
})

standIn(URL, 'canParse', (url, base) => {
  try {
    return Boolean(new URL(url, base))
  } catch {
    return false
  }
})

standIn(AbortSignal, 'any', (signals) => {
  const any = new AbortController()
  for (const signal of signals) {
    if (signal.aborted) any.abort(signal.reason)
    else signal.addEventListener('abort', () => any.abort(signal.reason), { signal: any.signal })
  }
  return any.signal
})

// Without a top layer it lies above what stands before it in the document.
standIn(HTMLElement.prototype, 'showPopover', () => {})

// Where `content-visibility` is unknown, the styles hide by `visibility`.
if (!CSS.supports('content-visibility', 'hidden')) {
  Element.prototype.checkVisibility = function () {
    return this.getClientRects().length > 0 && getComputedStyle(this).visibility === 'visible'
  }
}

// `field-sizing`: a field grows with its text.
if (!CSS.supports('field-sizing', 'content')) {
  document.addEventListener('input', ({ target: field }) => {
    if (!(field instanceof HTMLTextAreaElement)) return
    field.rows = 2
    field.rows = Math.round(field.scrollHeight / Number.parseFloat(getComputedStyle(field).lineHeight))
  })
}
