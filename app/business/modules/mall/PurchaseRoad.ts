import type { EntryHandle } from '#platform'

/** The open pages of one purchase. Each hands itself over as it opens, so that the way back closes these and no others. */
export class PurchaseRoad {
  static #roads: PurchaseRoad[] = []
  readonly #detail: EntryHandle | null
  readonly #steps: EntryHandle[] = []

  private constructor(detail: EntryHandle | null) {
    this.#detail = detail
  }

  /** Every page of goods begins a road of its own. */
  static begin(detail: EntryHandle | null): PurchaseRoad {
    const road = new PurchaseRoad(detail)
    PurchaseRoad.#roads = [...PurchaseRoad.#roads.filter((each) => each.#isOpen), road]
    return road
  }

  /** The next step on the road that was begun last. */
  static join(step: EntryHandle): PurchaseRoad {
    const road = PurchaseRoad.#roads.findLast((each) => each.#isOpen) ?? PurchaseRoad.begin(null)
    road.#steps.push(step)
    return road
  }

  backToDetailPage(): void {
    for (const step of this.#steps) step.close()
  }

  /** Leaves the goods too. */
  backToFirst(): void {
    this.backToDetailPage()
    this.#detail?.close()
  }

  get #isOpen(): boolean {
    return [this.#detail, ...this.#steps].some((page) => page?.isOpen)
  }
}
