type Release = () => void

/**
 * What must happen once with a page, a dialog or a tab hangs on its life:
 * the first load, the opening row, timers, releases. Made by whoever opens the thing, never by a render.
 */
export class Life {
  #outer: Life | null = null
  readonly #releases = new Set<Release>()
  readonly #onCover = new Set<Release>()
  readonly #onUncover = new Set<Release>()
  #ended = false
  #covered = false

  get ended(): boolean {
    return this.#ended
  }

  /** Nobody looks at it. */
  get covered(): boolean {
    return this.#covered || (this.#outer?.covered ?? false)
  }

  /** Releases the thing with this life, and at once when the life is over already. */
  own<T extends { dispose(): void }>(thing: T): T {
    this.onEnd(() => thing.dispose())
    return thing
  }

  /** Like the other two, answers how to stop listening. */
  onEnd(release: Release): Release {
    if (!this.#ended) return listen(this.#releases, release)
    release()
    return () => {}
  }

  /** Another page now lies on top; a dialog or a see-through page does not cover. */
  onCover(react: Release): Release {
    return listen(this.#onCover, react)
  }

  onUncover(react: Release): Release {
    return listen(this.#onUncover, react)
  }

  setCovered(covered: boolean): void {
    if (this.#ended || covered === this.#covered) return
    const before = this.covered
    this.#covered = covered
    if (this.covered !== before) this.#tellOfCover()
  }

  /** The life of a tab or a player: it ends with this one at the latest, and is covered with it or by itself. */
  part(): Life {
    const part = new Life()
    part.#outer = this
    const follow = () => part.#covered || part.#tellOfCover()
    const stops = [this.onCover(follow), this.onUncover(follow), this.onEnd(() => part.end())]
    part.onEnd(() => {
      for (const stop of stops) stop()
    })
    return part
  }

  /** Last owned, first released. */
  end(): void {
    if (this.#ended) return
    this.#ended = true
    this.#onCover.clear()
    this.#onUncover.clear()
    const releases = [...this.#releases].reverse()
    this.#releases.clear()
    runAll(releases)
  }

  #tellOfCover(): void {
    runAll([...(this.covered ? this.#onCover : this.#onUncover)])
  }
}

function listen(listeners: Set<Release>, listener: Release): Release {
  // One function may listen twice.
  const own = () => listener()
  listeners.add(own)
  return () => void listeners.delete(own)
}

/** One that fails does not keep the others from running. */
function runAll(callbacks: readonly Release[]): void {
  const failures: unknown[] = []
  for (const callback of callbacks) {
    try {
      callback()
    } catch (error) {
      failures.push(error)
    }
  }
  if (failures.length > 0) throw failures[0]
}
