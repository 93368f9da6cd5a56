import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier } from '#platform'

const most = 9999

/** How many units of a rate the fan wants. Null while the field is empty. */
export class ExchangeModel extends ChangeNotifier {
  count: number | null = 1
  #limiting: ReturnType<typeof setTimeout> | undefined

  /** What the button takes: never more than one exchange allows. */
  get wanted(): number {
    return Math.min(this.count ?? 0, most)
  }

  add = (): void => this.#set((this.count ?? 0) + 1)
  subtract = (): void => this.#set(Math.max((this.count ?? 0) - 1, 1))
  type = (digits: string): void => this.#set(digits === '' ? null : Number(digits))

  /** The field is left. */
  leave = (): void => {
    if (this.count === null) this.#set(1)
  }

  override dispose(): void {
    clearTimeout(this.#limiting)
    super.dispose()
  }

  /** Too many are seen for a moment, so that the fan understands what happens. */
  #set(count: number | null): void {
    clearTimeout(this.#limiting)
    this.count = count
    if (count !== null && count > most) {
      KToast.show('每次最多只能兑换9999份哦!', { inverseColor: true })
      this.#limiting = setTimeout(() => this.#set(most), 200)
    }
    this.notifyListeners()
  }
}
