import { record, text } from '#platform'
import { WeChatPayInfo } from './WeChatPayInfo.ts'

/** A placed order on its way to the payment. */
export class OrderInfo extends record({ orderNo: text, args: WeChatPayInfo }, { omitEmpty: true }) {
  override toString(): string {
    return `OrderNumber: ${this.orderNo}, ${this.args}`
  }
}
