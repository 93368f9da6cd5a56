import { integer, number, record, text } from '#platform'

export class CustomPageGoodsItemBean extends record({
  id: integer,
  image: text,
  label: text,
  name: text,
  /** Yuan. */
  price: number,
  /** 1 on sale, 2 sold out. */
  status: integer,
}) {}
