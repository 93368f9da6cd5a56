import type { MallRequest } from '#business/api/mall/MallRequest.ts'
import { emptyAddress, isSameAddress, isSamePlace } from '#business/bean/mall/GoodsAddressItem.ts'
import type { GoodsBuyModel } from '#business/bean/mall/GoodsBuyModel.ts'
import type { GoodsChildBean } from '#business/bean/mall/GoodsChildBean.ts'
import type { GoodsOrderShowBean } from '#business/bean/mall/GoodsOrderShowBean.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { loginInstead } from '#common/http/loginInstead.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { loadUnderDialog } from '#common/ui/dialog/loadUnderDialog.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier, type EntryHandle } from '#platform'
import { K } from '#resources/lang/K.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { GoodsAddressModel } from '../address/GoodsAddressModel.ts'
import { loadRegions } from '../city_picker/loadRegions.ts'
import type { GoodsDetailModelFixed } from '../goods/GoodsDetailModelFixed.ts'
import type { GoodsModel } from '../goods/GoodsModel.ts'
import { PurchaseRoad } from '../PurchaseRoad.ts'
import { GoodsOrderConvert } from './GoodsOrderConvert.ts'
import { OrderPayment } from './OrderPayment.ts'
import type { OrderTerms } from './openOrders.ts'

const noRegions = 12000
const notEnough = 11002
const notExist = 11003

const tag = 'GoodsOrderModel'

/** An order on its way: what the server says it costs, where it goes, and its payment. */
export class GoodsOrderModel extends ChangeNotifier {
  /** As the server confirmed it last. */
  orderData: GoodsOrderShowBean | null = null
  goodsAddressModel: GoodsAddressModel | null = null
  isAgreeAgreement = true
  readonly goods: GoodsDetailModelFixed
  readonly #buyItem: GoodsBuyModel
  readonly #goodsModel: GoodsModel
  readonly #request: MallRequest
  readonly #page: EntryHandle
  readonly #road: PurchaseRoad
  readonly #payment: OrderPayment
  /** Whose address the page shows. */
  #fan: number | null = null

  /** Throws where nothing was chosen. */
  constructor(goodsModel: GoodsModel, request: MallRequest, page: EntryHandle) {
    super()
    const { goodsDetail, buyItem } = goodsModel
    if (!goodsDetail || goodsDetail.id !== buyItem?.productId) throw new Error('No goods were chosen')
    this.goods = goodsDetail
    this.#buyItem = buyItem
    this.#goodsModel = goodsModel
    this.#request = request
    this.#page = page
    this.#road = PurchaseRoad.join(page)
    this.#payment = new OrderPayment(buyItem, request, {
      confirm: () => this.#confirmShown(),
      onRefused: (result) => this.#processError(result),
      onOutcome: (isPaid) => {
        if (!this.#page.isOpen) return
        if (isPaid) {
          // These may have been the last pieces.
          void this.#goodsModel.refresh()
          this.#road.backToDetailPage()
        } else if (this.#fan !== LoginHelper.uid) {
          // Another account has other addresses.
          void this.#update()
        }
      },
    })
  }

  override dispose(): void {
    super.dispose()
    this.#payment.dispose()
  }

  get item(): GoodsChildBean | null {
    return this.orderData?.cartSku?.[0] ?? null
  }

  get deliveryPrice(): number {
    return this.orderData?.expressFee ?? 0
  }

  get sumPrice(): number {
    return this.orderData?.totalFee ?? 0
  }

  get isCanCommit(): boolean {
    return this.isAgreeAgreement && (this.goodsAddressModel?.isExistAddress ?? false)
  }

  setAgreeAgreement = (value: boolean): void => {
    this.isAgreeAgreement = value
    this.notifyListeners()
  }

  /** Answers itself once the regions and the server's confirmation are there. */
  async refresh(): Promise<HttpResult<GoodsOrderModel>> {
    const report = ReportHolder.goodsOrderReport
    this.#reportPageShow()
    const [regions, confirmation] = await Promise.all([loadRegions(this.#request), this.#confirm()])
    if (this.isDisposed) return new HttpResult()
    const { failed, code, errMsg, data } = confirmation
    if (failed || !data) {
      LogUtil.error({ tag, msg: `refresh(), error:${errMsg}` })
      this.#processError(confirmation)
      report.showPageError(`${code}`)
      return confirmation.asFailure
    }
    if (!regions) {
      report.showPageError(`${noRegions}`)
      return new HttpResult()
    }
    this.orderData = data
    this.goodsAddressModel = new GoodsAddressModel(regions, GoodsOrderConvert.toAddress(data.address))
    report.showPageSuccess()
    this.notifyListeners()
    return new HttpResult<GoodsOrderModel>({ success: true, data: this })
  }

  /** The server keeps one order for each fan. A login on the way may have made the answer another fan's. */
  async #confirm(): Promise<HttpResult<GoodsOrderShowBean>> {
    const fan = LoginHelper.uid
    const result = await this.#request.orderPageData(this.#buyItem)
    if (fan !== LoginHelper.uid) return this.#confirm()
    if (!result.failed) this.#fan = fan
    return result
  }

  /** Shows what the server would order now: another page, phone or account may have changed it, or a lost request. */
  async #update(): Promise<'same' | 'changed' | 'failed'> {
    const { orderData, goodsAddressModel } = this
    const fan = this.#fan
    const result = await this.#confirm()
    const { failed, data } = result
    if (failed || !data || !goodsAddressModel) {
      this.#processError(result)
      return 'failed'
    }
    const { addressData, provinceModel } = goodsAddressModel
    const isSameFan = fan === this.#fan
    const named = GoodsOrderConvert.toAddress(data.address)
    // Of all addresses the server may name only the default one.
    const address = named === emptyAddress && isSameFan ? addressData : named
    this.orderData = data
    if (!isSameAddress(address, addressData)) {
      this.goodsAddressModel = new GoodsAddressModel(provinceModel, address)
    }
    this.notifyListeners()
    const isSame = isSameFan && data.totalFee === orderData?.totalFee && isSamePlace(address, addressData)
    return isSame ? 'same' : 'changed'
  }

  /** Null unless the fan has seen all that the server would order. */
  async #confirmShown(): Promise<OrderTerms | null> {
    const outcome = await this.#update()
    if (outcome === 'changed') {
      // The second half of a double tap must meet the waiting dialog, and not agree to what nobody has read.
      await FutureUtil.wait(300)
      KToast.show('订单有变化，请确认后再提交')
    }
    return outcome === 'same' ? { address: this.goodsAddressModel!.addressData, price: this.sumPrice } : null
  }

  /** The fan has changed the address, or looked at other goods. */
  returnTo(): void {
    this.#goodsModel.returnTo(this.goods)
    this.#goodsModel.buy(this.#buyItem)
    // It has never loaded.
    if (!this.goodsAddressModel) return
    void loadUnderDialog(this.#update())
  }

  /** Pays the order, and goes back to the goods when it is paid. */
  commitAndPay(): Promise<boolean> {
    return this.#payment.commitAndPay()
  }

  /** The order goes to the new address once the server has taken it. */
  async saveAddressModel(model: GoodsAddressModel): Promise<HttpResult<unknown>> {
    const { provinceModel, addressData } = model
    // Another account doesn't have it yet.
    const id = this.#fan === LoginHelper.uid ? addressData.id : 0
    const saved = new GoodsAddressModel(provinceModel, { ...addressData, id })
    const result = await this.#request.editAddress(saved.addressData)
    if (result.failed) {
      LogUtil.error({ tag, msg: `saveAddressModel(), error:${result.errMsg}` })
      return result
    }
    this.#fan = LoginHelper.uid
    this.goodsAddressModel = saved
    this.notifyListeners()
    return result
  }

  #processError(result: HttpResult<unknown>): void {
    const { code } = result
    if (this.isDisposed || code === loginInstead) return
    if (code !== notExist && code !== notEnough) {
      tellFailure(result, {}, K.server_error_tip)
      return
    }
    // Once the loading dialog has closed.
    setTimeout(() => {
      KToast.show(code === notExist ? K.goods_order_not_exist : K.goods_order_not_enough)
      if (!this.#page.isOpen) return
      if (code === notExist) {
        this.#road.backToFirst()
      } else {
        void this.#goodsModel.refresh()
        this.#page.close()
      }
    })
  }

  #reportPageShow(): void {
    const { id, name, priceStr } = this.goods
    const { skuId, num } = this.#buyItem
    const sku = this.goods.findItem(skuId)
    const report = ReportHolder.goodsOrderReport
    report.setProductId({ productId: String(id), productTitle: name, productPrice: priceStr })
    report.setSku({
      skuId: String(skuId),
      skuTitle: sku?.name,
      skuPrice: sku && GoodsUtil.formatPrice(sku.price),
      skuSumPrice: sku && GoodsUtil.formatPrice(num * sku.price),
    })
    report.showPage()
  }
}
