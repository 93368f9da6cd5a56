type Release = () => void

/**
 * What must happen once with a page, a dialog or a tab hangs on its life:
 * the first load, the opening row, timers, releases. Made by whoever opens the thing, never by a render.
 */
export class Life {
  #releases: Release[] = []
  #onCover: Release[] = []
  #onUncover: Release[] = []
  #ended = false
  #covered = false

  get ended(): boolean {
    return this.#ended
  }

  get covered(): boolean {
    return this.#covered
  }

  /** Releases the thing with this life, and at once when the life is over already. */
  own<T extends { dispose(): void }>(thing: T): T {
    this.onEnd(() => thing.dispose())
    return thing
  }

  onEnd(release: Release): void {
    if (this.#ended) release()
    else this.#releases.push(release)
  }

  /** Another page now lies on top; a dialog or a see-through page does not cover. */
  onCover(react: Release): void {
    this.#onCover.push(react)
  }

  onUncover(react: Release): void {
    this.#onUncover.push(react)
  }

  setCovered(covered: boolean): void {
    if (this.#ended || covered === this.#covered) return
    this.#covered = covered
    for (const react of covered ? this.#onCover : this.#onUncover) react()
  }

  /** Last owned, first released. One failing release does not keep the others from running. */
  end(): void {
    if (this.#ended) return
    this.#ended = true
    const failures: unknown[] = []
    for (const release of this.#releases.reverse()) {
      try {
        release()
      } catch (error) {
        failures.push(error)
      }
    }
    this.#releases = []
    this.#onCover = []
    this.#onUncover = []
    if (failures.length > 0) throw failures[0]
  }
}
