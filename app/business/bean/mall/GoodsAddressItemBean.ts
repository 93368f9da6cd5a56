import { integer, record, text } from '#platform'

/** Where an order goes. */
export class GoodsAddressItemBean extends record({
  id: integer,
  name: text,
  mobile: text,
  province: text,
  city: text,
  district: text,
  /** The district's region code. */
  code: text,
  address: text,
  isDefault: integer,
}) {}
