import { integer, listOf, number, record, text } from '#platform'
import { Items } from './Items.ts'

/** An order of the mall. Fees are yuan. */
export class MyOrder extends record(
  {
    address: text,
    city: text,
    /** The district's region code. */
    code: text,
    deliveryAt: text,
    discountFee: number,
    district: text,
    expressCompany: text,
    expressFee: number,
    expressNo: text,
    items: listOf(Items, 'refuse'),
    mobile: text,
    name: text,
    orderNo: text,
    paymentGateway: text,
    province: text,
    /** An `OrderStatus`. */
    status: integer,
    /** Delivery included. */
    totalFee: number,
    paidAt: text,
  },
  { omitEmpty: true },
) {}
