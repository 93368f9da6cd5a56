import type { MallRequest } from '#business/api/MallRequest.ts'
import { isSamePlace } from '#business/bean/mall/GoodsAddressItem.ts'
import type { GoodsBuyModel } from '#business/bean/mall/GoodsBuyModel.ts'
import type { GoodsChildBean } from '#business/bean/mall/GoodsChildBean.ts'
import type { GoodsOrderShowBean } from '#business/bean/mall/GoodsOrderShowBean.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { loginClosed } from '#common/http/loginClosed.ts'
import { loginInstead } from '#common/http/loginInstead.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier, type EntryHandle } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { GoodsAddressModel } from '../address/GoodsAddressModel.ts'
import { loadRegions } from '../city_picker/loadRegions.ts'
import type { GoodsDetailModelFixed } from '../goods/GoodsDetailModelFixed.ts'
import type { GoodsModel } from '../goods/GoodsModel.ts'
import { PurchaseRoad } from '../PurchaseRoad.ts'
import { GoodsOrderConvert } from './GoodsOrderConvert.ts'
import { OrderPayment } from './OrderPayment.ts'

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
  readonly #confirmAnew: () => void
  /** Whose order the page shows. */
  #fan: number | null = null
  /** The server holds it as it is shown. */
  #isCertain = false

  /** Throws where nothing was chosen. */
  constructor(goodsModel: GoodsModel, request: MallRequest, page: EntryHandle, confirmAnew: () => void) {
    super()
    const { goodsDetail, buyItem } = goodsModel
    if (!goodsDetail || goodsDetail.id !== buyItem?.productId) throw new Error('No goods were chosen')
    this.goods = goodsDetail
    this.#buyItem = buyItem
    this.#goodsModel = goodsModel
    this.#request = request
    this.#page = page
    this.#confirmAnew = confirmAnew
    this.#road = PurchaseRoad.join(page)
    this.#payment = new OrderPayment(buyItem, request, {
      isShown: () => this.#isShown(),
      onRefused: (code) => this.#processError(code),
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

  get #isConfirmed(): boolean {
    return this.#isCertain && this.#fan === LoginHelper.uid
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
      this.#processError(code)
      report.showPageError(`${code}`)
      return new HttpResult<GoodsOrderModel>({ ...confirmation, success: false, data: null })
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
    this.#isCertain = !result.failed
    if (this.#isCertain) this.#fan = fan
    return result
  }

  /**
   * Whether the fan sees what the server would order now: another page or phone of theirs may have confirmed something
   * else meanwhile, and prices change.
   */
  async #isShown(): Promise<boolean> {
    if (!this.#isConfirmed) return false
    const { failed, code, data } = await this.#request.orderPageData(this.#buyItem)
    if (failed || !data) {
      this.#processError(code)
      return false
    }
    const address = GoodsOrderConvert.toAddress(data.address)
    const shown = this.goodsAddressModel?.addressData
    const isSamePrice = data.totalFee === this.orderData?.totalFee
    this.#isCertain = isSamePrice && shown !== undefined && isSamePlace(address, shown)
    return this.#isConfirmed
  }

  /** The server orders what was confirmed last: after another purchase this one must be confirmed anew. */
  returnTo(): 'confirmed' | 'mustRefresh' {
    if (this.#isConfirmed && this.#goodsModel.buyItem === this.#buyItem) return 'confirmed'
    this.#goodsModel.returnTo(this.goods)
    this.#goodsModel.buy(this.#buyItem)
    return 'mustRefresh'
  }

  /** Pays the order, and goes back to the goods when it is paid. */
  async commitAndPay(): Promise<boolean> {
    if (!this.goodsAddressModel) return false
    const isPaid = await this.#payment.commitAndPay(this.goodsAddressModel.addressData)
    if (this.#page.isOpen) {
      if (isPaid) this.#road.backToDetailPage()
      else if (!this.#isConfirmed) this.#confirmAnew()
    }
    return isPaid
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
      // The server may have taken it all the same.
      this.#isCertain = false
      return result
    }
    this.goodsAddressModel = saved
    await this.#confirmAgain(saved)
    this.notifyListeners()
    return result
  }

  /** Learns the number of a new address, and what the way there costs. */
  async #confirmAgain(saved: GoodsAddressModel): Promise<void> {
    const { failed, data } = await this.#confirm()
    const confirmed = GoodsOrderConvert.toAddress(data?.address ?? null)
    if (failed || !isSamePlace(confirmed, saved.addressData)) return
    this.orderData = data
    this.goodsAddressModel = new GoodsAddressModel(saved.provinceModel, confirmed)
  }

  #processError(code: number | null): void {
    if (this.isDisposed || code === loginClosed) return
    // Nothing was ordered, and another account has other addresses.
    if (code === loginInstead) {
      this.#isCertain = false
      return
    }
    if (code !== notExist && code !== notEnough) {
      KToast.show(K.server_error_tip)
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
