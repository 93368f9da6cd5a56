import { localFiles } from '../files/localFiles.ts'

export type SoundState = 'playing' | 'paused' | 'completed'

export interface SoundListener {
  onState?(state: SoundState): void
  onError?(message: string): void
}

/** One sound over the browser's audio, from the network or from one of the app's files ("file://" and its path). */
export class Sound {
  /** Loads it, and with it the browser's means to play any. */
  static prepare(url: string): void {
    new Audio(url).preload = 'auto'
  }

  readonly #audio = new Audio()
  readonly #listener: SoundListener
  readonly #events = new AbortController()
  #fileUrl: string | null = null

  constructor(listener: SoundListener = {}) {
    this.#listener = listener
    const on = (event: string, react: () => void) =>
      this.#audio.addEventListener(event, react, { signal: this.#events.signal })
    on('playing', () => listener.onState?.('playing'))
    on('pause', () => this.#audio.ended || listener.onState?.('paused'))
    on('ended', () => listener.onState?.('completed'))
    on('error', () => this.#fail(this.#audio.error?.message ?? ''))
  }

  /** Completes when the sound starts; what goes wrong is told to the listener. */
  async play(uri: string): Promise<void> {
    try {
      if (uri.startsWith('file://')) this.#fileUrl = await localFiles.url(decodeURI(uri.slice(7)))
      if (this.#events.signal.aborted) return this.#forgetFile()
      this.#audio.src = this.#fileUrl ?? uri
      await this.#audio.play()
    } catch (error) {
      const wasPaused = error instanceof DOMException && error.name === 'AbortError'
      if (!wasPaused && !this.#audio.error) this.#fail(String(error))
    }
  }

  /** Completes when the listener has heard of it. */
  async pause(): Promise<void> {
    if (this.#audio.paused) return
    const paused = new Promise((resolve) => this.#audio.addEventListener('pause', resolve, { once: true }))
    this.#audio.pause()
    await paused
  }

  /** Ends the sound for good; its listener hears nothing more. */
  release(): void {
    this.#events.abort()
    this.#audio.pause()
    this.#audio.removeAttribute('src')
    this.#audio.load()
    this.#forgetFile()
  }

  #fail(message: string): void {
    if (!this.#events.signal.aborted) this.#listener.onError?.(message)
  }

  #forgetFile(): void {
    if (this.#fileUrl !== null) URL.revokeObjectURL(this.#fileUrl)
    this.#fileUrl = null
  }
}
