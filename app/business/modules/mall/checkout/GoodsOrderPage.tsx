/*
 * Opens the checkout page: builds the model for the goods chosen before, loads it under a dialog,
 * and shows the order once the answer is there.
 */
import { MallRequest } from '#business/api/mall/MallRequest.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import { LoadPageBuilder } from '#business/base/answer/LoadPageBuilder.tsx'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { loadUnderDialog } from '#common/ui/dialog/loadUnderDialog.ts'
import { type OpenPage, serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { GoodsModel } from '../goods/GoodsModel.ts'
import { GoodsOrder } from './GoodsOrder.tsx'
import { GoodsOrderModel } from './GoodsOrderModel.ts'

export const open: OpenPage = (_params, life, page) => {
  // The constructor throws unless the choice in GoodsModel belongs to its goods.
  const model = life.own(
    new GoodsOrderModel(serviceLocator.get(GoodsModel), serviceLocator.get(MallRequest), page),
  )
  const order = life.own(new Answer(() => model.refresh()))
  void loadUnderDialog(order.load())
  // The page above may have changed the address or the chosen goods, so the choice is put back and
  // confirmed anew.
  life.onUncover(() => model.returnTo())
  life.onEnd(() => ReportHolder.goodsOrderReport.closePage())

  return (
    <LoadPageBuilder title={K.goods_order_title} answer={order}>
      {(model) => <GoodsOrder model={model} />}
    </LoadPageBuilder>
  )
}
