import { hasHost, hostPort } from '../host/HostPort.ts'

export interface TransportOptions extends RequestInit {
  /** Milliseconds until the answer's head must be there; without it the request waits for as long as it takes. */
  headTimeout?: number
  /** Milliseconds between two pieces of the answer's body. */
  chunkTimeout?: number
}

/**
 * `fetch`, with time-outs that reject with a "TimeoutError". The host may send the request itself, for servers
 * that refuse the page's origin.
 */
export async function transport(url: string, options: TransportOptions = {}): Promise<Response> {
  const { headTimeout, chunkTimeout, signal, ...init } = options
  const own = new AbortController()
  const phone = hasHost() ? hostPort() : null
  const request = { ...init, signal: signal ? AbortSignal.any([signal, own.signal]) : own.signal }
  const response = await within(headTimeout, own, phone?.fetch?.(url, request) ?? fetch(url, request))
  // Chromium gives a body also to a 204, which can't be written into a new answer.
  if (chunkTimeout === undefined || !response.body || response.status === 204) return response
  const { status, statusText, headers } = response
  return new Response(timed(response.body, chunkTimeout, own), { status, statusText, headers })
}

function timed(body: ReadableStream<Uint8Array>, timeout: number, abort: AbortController) {
  const reader = body.getReader()
  return new ReadableStream<Uint8Array>({
    async pull(controller) {
      const { done, value } = await within(timeout, abort, reader.read())
      if (done) controller.close()
      else controller.enqueue(value)
    },
    cancel: (reason) => reader.cancel(reason),
  })
}

async function within<T>(timeout: number | undefined, abort: AbortController, work: Promise<T>): Promise<T> {
  if (timeout === undefined) return work
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      const reason = new DOMException(`No answer within ${timeout} ms`, 'TimeoutError')
      reject(reason)
      abort.abort(reason)
    }, timeout)
  })
  try {
    return await Promise.race([work, late])
  } finally {
    clearTimeout(timer)
  }
}
