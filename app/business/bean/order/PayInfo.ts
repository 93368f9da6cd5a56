import type { WeChatPayInfo } from './WeChatPayInfo.ts'

/** What a payment needs; WeChat is the only way to pay. */
export type PayInfo = WeChatPayInfo
