export type Platform = 'android' | 'ios'
export type HostMethodHandler = (method: string, args: unknown) => unknown

/** A refused or failed call of the host; `notImplemented` when the host does not know the method. */
export class HostError extends Error {
  readonly code: string
  readonly details: unknown

  constructor(code: string, message: string, details: unknown = null) {
    super(message)
    this.name = 'HostError'
    this.code = code
    this.details = details
  }

  get notImplemented(): boolean {
    return this.code === 'notImplemented'
  }

  static notImplemented(what: string): HostError {
    return new HostError('notImplemented', `${what} is not implemented`)
  }
}

/**
 * All that the app knows of the device. Values on the channels are null, truth values, numbers, texts,
 * lists and maps. Services that a browser has itself are optional; the platform package fills them in.
 */
export interface HostPort {
  readonly platform: Platform
  /** Rejects with a `HostError`. */
  invoke(channel: string, method: string, args?: unknown): Promise<unknown>
  /** Answers the host's own calls; throw `HostError.notImplemented` for an unknown method. */
  setHandler(channel: string, handler: HostMethodHandler | null): void
  /** Listens to an event channel until the returned function is called. */
  listen(channel: string, args: unknown, onEvent: (event: unknown) => void): () => void
}

export function hasHost(): boolean {
  return window.xinggang?.host !== undefined
}

/** The phone that the app runs on, as it introduced itself before the app's script ran. */
export function hostPort(): HostPort {
  const host = window.xinggang?.host
  if (!host) throw new Error('No phone is connected: nothing introduced itself before the app started')
  return host
}
