/*
 * Holds the fan's choice of series, toy and number of cards, and turns it into an order. The toy,
 * its cost and the highest count are worked out from the loaded lists at each read, so they cannot
 * lag behind them; only series, place and count are stored. Both `choose` and `change` keep the
 * count within what the toys pay for, then notify. An order goes through `exchangeToys`, and the
 * lists are loaded again after it.
 */
import { ToyRequest } from '#business/api/lottery/ToyRequest.ts'
import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import type { ToyListBean } from '#business/bean/lottery/ToyListBean.ts'
import type { Toys } from '#business/bean/lottery/Toys.ts'
import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { purseIn, spend } from '#business/model/spend.ts'
import { WelfareExchangeCardRepoter } from '#business/report/welfare/WelfareExchangeCardRepoter.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier } from '#platform'
import { exchangeToys } from '../exchangeToys.ts'

/** Which toy pays for support cards, and for how many. */
export class ExchangeCardModel extends ChangeNotifier {
  readonly lists = new Answer<(ToyListBean | null)[]>(ToyRequest.list)
  /** 0 classic, 1 jumping. */
  series = 0
  place = 0
  count = 0
  readonly #item: welfareItem

  constructor(item: welfareItem) {
    super()
    this.#item = item
  }

  start(): void {
    // Each change of the lists goes through `choose` again, so place and count fit the new toys. A
    // count picked before a reload falls back to 1, or to 0.
    this.lists.addListener(() => this.choose(this.series, this.place))
    this.lists.loadForEachFan()
    WelfareExchangeCardRepoter.reportEx(1)
  }

  override dispose(): void {
    this.lists.dispose()
    super.dispose()
  }

  /** The toys of the chosen series. */
  get toys(): readonly (Toys | null)[] {
    // Old counts would promise what is gone.
    return (this.lists.hasFailed ? null : this.lists.data?.[this.series]?.toys) ?? []
  }

  get toy(): Toys | null {
    return this.toys[this.place] ?? null
  }

  /** How many of the chosen toy one card costs. */
  get cost(): number {
    // A toy without terms costs 0, and `max` then gives 0 instead of dividing by it.
    return this.#item.welfareTerms?.find(({ tId }) => tId === this.toy?.id)?.tNum ?? 0
  }

  get max(): number {
    // Leftover toys buy nothing: 8 toys at 3 each make 2 cards.
    return this.cost > 0 ? Math.floor((this.toy?.count ?? 0) / this.cost) : 0
  }

  choose(series: number, place: number): void {
    this.series = series
    // With no toys to choose from, the place is kept for when they are back.
    if (this.toys.length > 0) this.place = Math.min(place, this.toys.length - 1)
    this.count = Math.min(this.max, 1)
    this.notifyListeners()
  }

  change(step: 1 | -1): void {
    this.count = Math.max(0, Math.min(this.count + step, this.max))
    this.notifyListeners()
    if (this.toy) WelfareExchangeCardRepoter.reportEx(step === 1 ? 2 : 3, this.#row)
  }

  exchange = async (): Promise<void> => {
    // Who has lost the account meanwhile sees what the next one has before it is spent.
    if (!LoginHelper.requireAccount({ source: 11 })) return
    // Taken before the first wait, since a reload resets the count, and the order and its report
    // must agree.
    const { toy, count, max, cost } = this
    const row = this.#row
    if (toy === null) return
    // Must come before the check of the count, which is 0 here as well: this fan is told why.
    if (max === 0) {
      KToast.show('萌徒数量不足')
      WelfareExchangeCardRepoter.reportEx(4, { ...row, result: 2 })
      return
    }
    if (count === 0) return
    // Found by its id in all series, because the chosen place may have moved on by the time this
    // is read.
    const owned = purseIn(this.lists, (lists) => {
      const toys = lists.flatMap((series) => series?.toys ?? [])
      return toys.find((each) => each?.id === toy.id)?.count ?? null
    })
    const request = () => WelfareRequest.exchangeCard(this.#item.id ?? 0, toy.id ?? 0, count)
    await exchangeToys(
      this.#item,
      () => spend(owned, count * cost, request),
      () => {
        KToast.show('成功兑换挺卡~')
        WelfareExchangeCardRepoter.reportEx(4, { ...row, result: 1, cost_num: String(count * cost) })
      },
    )
    await this.lists.load()
  }

  get #row() {
    return {
      doll_id: String(this.toy?.id),
      doll_name: this.toy?.name,
      doll_type: this.series === 0 ? '经典' : '跳跃',
    }
  }
}
