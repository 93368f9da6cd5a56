import { HostError, type HostMethodHandler, type HostPort, type Platform } from '#platform'
import { channels } from './channels/channels.ts'

export interface HostCall {
  channel: string
  method: string
  args: unknown
}

type Answer = (args: unknown, host: SandboxHost) => unknown

/** One channel of the phone: its name and how it answers each method. */
export interface Channel {
  name: string
  methods: Record<string, Answer>
}

/** Stands in for the phone: answers the app's calls, keeps their log, and lets tests and people act as the device. */
export class SandboxHost implements HostPort {
  readonly platform: Platform
  /** What the app called, in order. */
  readonly traffic: HostCall[] = []
  readonly #answers = new Map<string, Answer>()
  readonly #handlers = new Map<string, HostMethodHandler>()
  readonly #listeners = new Map<string, Set<(event: unknown) => void>>()

  constructor(platform: Platform = 'android') {
    this.platform = platform
    for (const { name, methods } of channels) {
      for (const [method, answer] of Object.entries(methods)) this.answer(name, method, answer)
    }
  }

  async invoke(channel: string, method: string, args: unknown = null): Promise<unknown> {
    this.traffic.push({ channel, method, args })
    const answer = this.#answers.get(`${channel} ${method}`)
    if (!answer) throw HostError.notImplemented(`${channel} ${method}`)
    return (await answer(args, this)) ?? null
  }

  setHandler(channel: string, handler: HostMethodHandler | null): void {
    if (handler) this.#handlers.set(channel, handler)
    else this.#handlers.delete(channel)
  }

  listen(channel: string, args: unknown, onEvent: (event: unknown) => void): () => void {
    this.traffic.push({ channel, method: 'listen', args })
    const listeners = this.#listeners.get(channel) ?? new Set()
    this.#listeners.set(channel, listeners.add(onEvent))
    return () => listeners.delete(onEvent)
  }

  /** Replaces the answer to one method. */
  answer(channel: string, method: string, answer: Answer): void {
    this.#answers.set(`${channel} ${method}`, answer)
  }

  emit(channel: string, event: unknown): void {
    for (const listener of [...(this.#listeners.get(channel) ?? [])]) listener(event)
  }

  /** Calls the app as the phone would. */
  async call(channel: string, method: string, args: unknown = null): Promise<unknown> {
    const handler = this.#handlers.get(channel)
    if (!handler) throw HostError.notImplemented(`${channel} ${method}`)
    return (await handler(method, args)) ?? null
  }

  /** The calls of one method, or of a whole channel. */
  calls(channel: string, method?: string): HostCall[] {
    return this.traffic.filter(
      (call) => call.channel === channel && (method === undefined || call.method === method),
    )
  }
}
