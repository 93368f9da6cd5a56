import { attempt } from './attempt.ts'

export type Listener = () => void

/** Tells its listeners, in the order they came, that something they may read has changed. */
export class ChangeNotifier {
  #listeners: Listener[] = []
  #version = 0
  #disposed = false

  /** Grows with every notification, so that a view can tell whether it is up to date. */
  get version(): number {
    return this.#version
  }

  get hasListeners(): boolean {
    return this.#listeners.length > 0
  }

  get isDisposed(): boolean {
    return this.#disposed
  }

  /** Answers how to stop listening. */
  addListener(listener: Listener): () => void {
    if (!this.#disposed) this.#listeners = [...this.#listeners, listener]
    return () => this.removeListener(listener)
  }

  removeListener(listener: Listener): void {
    const at = this.#listeners.indexOf(listener)
    if (at >= 0) this.#listeners = this.#listeners.toSpliced(at, 1)
  }

  /** One that fails keeps no other from hearing it. */
  notifyListeners(): void {
    if (this.#disposed) return
    this.#version++
    for (const listener of this.#listeners) {
      if (this.#listeners.includes(listener)) attempt(listener)
    }
  }

  /** Ends the model: work that answers later changes nothing any more. */
  dispose(): void {
    this.#disposed = true
    this.#listeners = []
  }
}
