import { integer, number, record, text } from '#platform'

/** An option of goods, or so many of it in an order. */
export class GoodsChildBean extends record({
  productId: integer,
  id: integer,
  image: text,
  name: text,
  /** Yuan. */
  price: number,
  stock: integer,
  quantity: integer,
}) {}
