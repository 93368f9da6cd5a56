/*
 * Opens the page for one product and loads it through the shared GoodsModel into an answer of its
 * own. The model follows the fan to other goods, while the answer stays with this page and gives
 * its goods back when the page is uncovered. Reports go out when goods are first shown and when
 * the page ends.
 */
import { Answer } from '#business/base/answer/Answer.ts'
import { LoadPageBuilder } from '#business/base/answer/LoadPageBuilder.tsx'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { loadUnderDialog } from '#common/ui/dialog/loadUnderDialog.ts'
import { type OpenPage, serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { NumUtil } from '#system/utils/NumUtil.ts'
import type { GoodsDetailModelFixed } from '../goods/GoodsDetailModelFixed.ts'
import { GoodsModel } from '../goods/GoodsModel.ts'
import { PurchaseRoad } from '../PurchaseRoad.ts'
import { GoodsDetail } from './GoodsDetail.tsx'
import { GoodsDetailEmptyPage } from './GoodsDetailEmptyPage.tsx'

export const open: OpenPage = (params, life, page) => {
  const id = NumUtil.integerOf(params.id)
  if (id === null) throw new TypeError('no goods to show')
  PurchaseRoad.begin(page)
  const model = serviceLocator.get(GoodsModel)
  model.reset(id)

  const goods: Answer<GoodsDetailModelFixed> = life.own(
    new Answer(async () => {
      const result = await model.refresh()
      // Goods that are gone can't be bought any more.
      if (model.goodsDetail === null && model.productId === id) goods.data = null
      // `goods.data` still holds the earlier value here, so a reload of goods already shown isn't
      // reported again. After the page has ended, a late answer must not report it as shown.
      if (result.data && goods.data === null && !life.ended) reportShown(result.data)
      return result
    }),
  )
  void loadUnderDialog(goods.load())
  // The fan comes back from other goods, which the model holds now.
  life.onUncover(() => {
    if (model.productId === id) return
    // Giving the copy back first lets the fan buy at once, even if the load below fails. Without a
    // copy only the id is set.
    if (goods.data) model.returnTo(goods.data)
    else model.reset(id)
    void goods.load()
  })
  life.onEnd(() => ReportHolder.goodsDetailReport.closePage())

  return (
    <LoadPageBuilder title={K.goods_detail_empty_title} answer={goods} initPage={<GoodsDetailEmptyPage />}>
      {(loaded) => <GoodsDetail loaded={loaded} onRefresh={goods.refresh} />}
    </LoadPageBuilder>
  )
}

function reportShown({ id, name, priceStr }: GoodsDetailModelFixed): void {
  const report = ReportHolder.goodsDetailReport
  // The goods are set first, so that the report of the page can carry them.
  report.setProductId({ productId: String(id), productTitle: name, productPrice: priceStr })
  report.showPage()
}
