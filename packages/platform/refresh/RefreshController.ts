export interface Outcome {
  success?: boolean
  noMore?: boolean
}

export interface RefreshPort {
  refresh(): void
  finishRefresh(outcome: Outcome): void
  finishLoad(outcome: Outcome): void
  resetLoadState(): void
}

/** The owner's hand on its list; does nothing while no list shows. */
export class RefreshController {
  #list: RefreshPort | null = null

  /** Brings the list to its top and its header into view, and refreshes as after a pull. */
  refresh(): void {
    this.#list?.refresh()
  }

  /** Tells how the running refresh went, and ends it if its callback still runs. */
  finishRefresh({ success = true, noMore = false }: Outcome = {}): void {
    this.#list?.finishRefresh({ success, noMore })
  }

  /** The same for a load; after "no more" the list asks for nothing until its load state is reset. */
  finishLoad({ success = true, noMore = false }: Outcome = {}): void {
    this.#list?.finishLoad({ success, noMore })
  }

  resetLoadState(): void {
    this.#list?.resetLoadState()
  }

  attach(list: RefreshPort): () => void {
    this.#list = list
    return () => {
      if (this.#list === list) this.#list = null
    }
  }
}
