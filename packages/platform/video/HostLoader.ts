import { BaseLoader } from 'hls.js/light'
import { transport } from '../net/transport.ts'

/** Fetches media lists and their pieces for hls.js through the host, as their server may refuse the page's origin. */
export class HostLoader extends BaseLoader {
  #request: AbortController | null = null
  #answer: Response | null = null

  protected override loadInternal(): void {
    const { config, context, callbacks, stats } = this
    if (!config || !context || !callbacks) return
    const { maxTimeToFirstByteMs, maxLoadTimeMs, errorRetry } = config.loadPolicy
    const { url, responseType, rangeStart, rangeEnd } = context
    const headers = { ...context.headers, ...(rangeEnd && { range: `bytes=${rangeStart}-${rangeEnd - 1}` }) }
    const request = new AbortController()
    const { signal } = request
    this.#request = request
    stats.aborted = false
    stats.loaded = 0
    this.#endAfter(Math.min(maxTimeToFirstByteMs, maxLoadTimeMs))

    const load = async () => {
      const answer = await transport(url, { headers, signal })
      this.#answer = answer
      this.#endAfter(maxLoadTimeMs)
      stats.loading.first = performance.now()
      const count = new TransformStream<Uint8Array, Uint8Array>({
        transform(piece, reader) {
          stats.loaded += piece.length
          reader.enqueue(piece)
        },
      })
      const body = new Response(answer.body?.pipeThrough(count))
      return { answer, data: responseType === 'arraybuffer' ? await body.arrayBuffer() : await body.text() }
    }
    load().then(
      ({ answer, data }) => {
        if (signal.aborted) return
        clearTimeout(this.requestTimeout)
        const { status, statusText } = answer
        if (answer.ok) {
          stats.loading.end = performance.now()
          stats.total = stats.loaded
          // The answer of a host may not know its address.
          callbacks.onSuccess({ url: answer.url || url, data, code: status }, stats, context, answer)
        } else if (status >= 500 && errorRetry && stats.retry < errorRetry.maxNumRetry) this.retry(errorRetry)
        else callbacks.onError({ code: status, text: statusText }, context, answer, stats)
      },
      (error) => {
        if (signal.aborted) return
        clearTimeout(this.requestTimeout)
        callbacks.onError({ code: 0, text: String(error) }, context, null, stats)
      },
    )
  }

  protected override abortInternal(): void {
    clearTimeout(this.requestTimeout)
    clearTimeout(this.retryTimeout)
    if (!this.#request || this.stats.loading.end > 0) return
    this.stats.aborted = true
    this.#request.abort()
  }

  override destroy(): void {
    super.destroy()
    // hls.js may still abort what it has destroyed, and the figures are gone by then.
    this.#request = null
  }

  protected override getNetworkDetails(): Response | null {
    return this.#answer
  }

  protected override resetInternalLoader(): void {
    this.#answer = null
  }

  override getCacheAge(): number | null {
    const age = this.getResponseHeader('age')
    return age === null ? null : Number(age)
  }

  override getResponseHeader(name: string): string | null {
    return this.#answer?.headers.get(name) ?? null
  }

  #endAfter(ms: number): void {
    clearTimeout(this.requestTimeout)
    this.requestTimeout = window.setTimeout(() => this.loadtimeout(), ms)
  }
}
