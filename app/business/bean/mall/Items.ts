import { integer, number, record, text } from '#platform'

/** One line of an order. */
export class Items extends record({
  discountedPrice: integer,
  image: text,
  name: text,
  price: number,
  quantity: number,
  /** The option that was bought. */
  type: text,
}) {}
