import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import type { GoodsChildItemModel } from './GoodsChildItemModel.ts'

interface Fields {
  id: number | null
  name: string | null
  /** Stands under the name. */
  detailTips: string | null
  isSellOut: boolean
  /** The addresses of the carousel's pictures. */
  swipes: readonly string[]
  /** The addresses of the pictures below. */
  detailImages: readonly string[]
  childItems: readonly GoodsChildItemModel[]
}

/** Goods as the mall can show and sell them. */
export class GoodsDetailModelFixed {
  readonly id: number
  readonly name: string
  readonly detailTips: string | null
  readonly isSellOut: boolean
  readonly swipes: readonly string[]
  readonly detailImages: readonly string[]
  readonly childItems: readonly GoodsChildItemModel[]

  constructor({ id, name, detailTips, isSellOut, swipes, detailImages, childItems }: Fields) {
    this.id = id ?? 0
    this.name = name ?? ''
    this.detailTips = detailTips
    this.isSellOut = isSellOut
    this.swipes = swipes
    this.detailImages = detailImages
    this.childItems = childItems
  }

  get isValid(): boolean {
    const lists = [this.swipes, this.detailImages, this.childItems]
    return this.id > 0 && this.name !== '' && lists.every(({ length }) => length > 0)
  }

  get priceStr(): string {
    return GoodsUtil.formatRangePrice(...this.#priceRange())
  }

  get priceStrWithFlag(): string {
    return GoodsUtil.formatRangePriceWithFlag(...this.#priceRange())
  }

  findItem(id: number): GoodsChildItemModel | null {
    return this.childItems.find((item) => item.id === id) ?? null
  }

  /** Of what can be bought; the first option always counts, so that there is a price. */
  #priceRange(): [number, number] {
    const prices = this.childItems
      .filter(({ isSellOut }, index) => index === 0 || !isSellOut)
      .map(({ price }) => price)
    return prices.length > 0 ? [Math.min(...prices), Math.max(...prices)] : [0, 0]
  }
}
