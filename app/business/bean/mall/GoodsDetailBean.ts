import { integer, listOf, record, text } from '#platform'
import { GoodsChildBean } from './GoodsChildBean.ts'
import { GoodsSwipeImageBean } from './GoodsSwipeImageBean.ts'

/** Goods of the mall with their options. */
export class GoodsDetailBean extends record({
  id: integer,
  /** JSON text: a list of `GoodsDetailImageBean`. */
  desc: text,
  image: listOf(GoodsSwipeImageBean),
  name: text,
  price: text,
  label: text,
  /** 2 sold out. */
  status: integer,
  tips: text,
  sku: listOf(GoodsChildBean),
}) {}
