/*
 * Reads the lottery's info and the free draws with GET, and sends the draw itself as a POST whose
 * form tells how the box is paid for. Nothing is kept here between calls; each answer has its own
 * bean.
 */
import { LotteryDrawBean } from '#business/bean/lottery/LotteryDrawBean.ts'
import { LotteryFree } from '#business/bean/lottery/LotteryFree.ts'
import { LotteryInfoBean } from '#business/bean/lottery/LotteryInfoBean.ts'
import { StatusDrawBean } from '#business/bean/lottery/StatusDrawBean.ts'
import { http } from '#common/http/HttpRequest.ts'

/** The blind boxes. */
export class LotteryRequest {
  static info = () => http.get('/api/v1/a/lottery/info', LotteryInfoBean)

  static freeNum = () => http.get('/api/v1/a/lottery/free', LotteryFree)

  static statusDraw = () => http.post('/api/v1/a/lottery/status_draw', StatusDrawBean)

  /** `method` 0 opens a free box, 1 pays with energy. */
  static draw = (method: number) => http.post('/api/v1/a/lottery/draw', LotteryDrawBean, { method })
}
