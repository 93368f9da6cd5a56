/*
 * Lets the fan add or edit the address of an order. It copies the order's address model, shows the
 * copy in a form, and saves it through the order, which keeps its own until then. Both the save
 * button and the question on leaving end in the same `save`, which checks, sends, reports and
 * closes the page on success. The page needs an order whose address model is already there, and
 * throws otherwise.
 */
import { isSameAddress } from '#business/bean/mall/GoodsAddressItem.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { ButtonStyleDialogConfirm } from '#common/ui/dialog/card/ButtonStyleDialogConfirm.tsx'
import { ShowDialogWithCustomConfirm } from '#common/ui/dialog/card/ShowDialogWithCustomConfirm.tsx'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { PageTitleWithButton } from '#common/ui/page/PageTitle.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import type { OpenPage } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { GoodsOrderModel } from '../checkout/GoodsOrderModel.ts'
import { PurchaseRoad } from '../PurchaseRoad.ts'
import type { GoodsAddressModel } from './GoodsAddressModel.ts'
import { GoodsAddressPanel } from './GoodsAddressPanel.tsx'

const report = () => ReportHolder.goodsAddressReport

/** Edits a copy: the order keeps its address until the server has taken the new one. */
export const open: OpenPage = ({ orderModel }, life, page) => {
  if (!(orderModel instanceof GoodsOrderModel)) throw new Error('No order to send to an address')
  const order = orderModel
  const ordered = order.goodsAddressModel
  if (!ordered) throw new Error('The order has not been loaded')
  const model = life.own(ordered.copyWith())
  // Puts the page on the purchase's road, so that the way back to the goods closes it too.
  PurchaseRoad.join(page)

  // Read once, before any edit: title and report type must not flip from adding to editing while
  // the fan fills in the form.
  const isKnown = model.isExistAddress
  report().setType({ type: isKnown ? 2 : 1 })
  report().showPage()
  life.onEnd(() => report().closePage())

  // The wrapper keeps a double tap from saving the same address twice.
  const save = AsyncLimitCall.wrap2(async () => {
    report().clickSave()
    const mistake = mistakeOf(model)
    if (mistake) {
      KToast.show(mistake)
      // A mistake in the form is reported as a failed save, though nothing was sent.
      report().saveResult(false)
      return
    }
    const result = await new LoadingWidget().during(order.saveAddressModel(model))
    report().saveResult(!result.failed)
    if (result.failed) {
      tellFailure(result, {}, K.goods_address_save_failed)
      // The page stays open after a failure, so the fan's edits are kept for another try.
      return
    }
    KToast.show(K.goods_address_save_success)
    page.close()
  }, undefined)

  const askToSave = async () => {
    const isConfirmed = await ShowDialogWithCustomConfirm.show({
      text: K.goods_address_save_tips,
      confirmStyle: <ButtonStyleDialogConfirm text={K.common_save} colors={['#ac73e6', '#ac73e6']} />,
    })
    // Confirming does not close the page by itself. `save` does so on success, and a mistake or a
    // failure leads back to the form.
    if (isConfirmed) await save()
    else page.close()
  }
  page.onLeave(() => {
    // Compares values, so a field that was changed and changed back lets the fan leave without a
    // question.
    if (isSameAddress(model.addressData, ordered.addressData)) return 'leave'
    // The handler has to answer at once, while the dialog takes time. It answers 'stay', and
    // `askToSave` closes the page later if need be.
    void askToSave()
    return 'stay'
  })

  return (
    <PageTitleWithButton
      title={isKnown ? K.goods_address_title_edit : K.goods_address_title_add}
      button={
        <MainButton width={295} height={44} onClick={() => void save()}>
          {K.common_save}
        </MainButton>
      }
    >
      <GoodsAddressPanel model={model} />
    </PageTitleWithButton>
  )
}

/** What the fan must still do, the first thing first. */
function mistakeOf(model: GoodsAddressModel): string | null {
  // Follows the rows of the form from top to bottom, so the toast names the topmost row that is
  // wrong.
  if (!model.isValidName) return K.goods_address_name_error_tips
  if (!model.isValidPhone) return K.goods_address_phone_error_tips
  if (!model.isValidProvince) return K.goods_address_region_error_tips
  return model.isValidAddress ? null : K.goods_address_detail_error_tips
}
