import { WeChatPayInfo } from '#business/bean/mall/WeChatPayInfo.ts'
import { record, text } from '#platform'

/** A placed order that waits for its payment. */
export class GoodsOrderCommitBean extends record({ orderNo: text, weChatMap: WeChatPayInfo }) {}
