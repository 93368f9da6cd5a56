/**
 * Holds one option of goods as a read-only record and derives from its two flags how it can be
 * chosen. A change goes through a copy, so whoever holds the old object keeps the old values.
 */
export const GoodsSelectState = {
  canSelect: 'canSelect',
  select: 'select',
  disableSelect: 'disableSelect',
} as const
export type GoodsSelectState = (typeof GoodsSelectState)[keyof typeof GoodsSelectState]

interface Fields {
  id: number
  name: string
  /** Yuan. */
  price: number
  imageUrl: string
  isSellOut: boolean
  isSelect?: boolean
  /** What is left of it. */
  maxNum: number
}

/** An option of goods. Never changed in place: `copyWith` makes the next one. */
export class GoodsChildItemModel {
  readonly id: number
  readonly name: string
  readonly price: number
  readonly imageUrl: string
  readonly isSellOut: boolean
  readonly isSelect: boolean
  readonly maxNum: number

  constructor({ id, name, price, imageUrl, isSellOut, isSelect = false, maxNum }: Fields) {
    this.id = id
    this.name = name
    this.price = price
    this.imageUrl = imageUrl
    this.isSellOut = isSellOut
    this.isSelect = isSelect
    this.maxNum = maxNum
  }

  get selectState(): GoodsSelectState {
    // Being sold out comes first: an option that is both chosen and sold out gives
    // `disableSelect`.
    if (this.isSellOut) return GoodsSelectState.disableSelect
    return this.isSelect ? GoodsSelectState.select : GoodsSelectState.canSelect
  }

  copyWith(changes: Partial<Fields>): GoodsChildItemModel {
    // The changes are spread last and win; `copyWith({ isSelect: true })` keeps the other six
    // fields.
    return new GoodsChildItemModel({ ...this, ...changes })
  }
}
