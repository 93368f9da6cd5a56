/*
 * Holds one address and tells its listeners of each edit, while getters judge whether the fields
 * are good enough to order with. The setters funnel into `#change`, which puts a new object in
 * place of the old one and then notifies. The address page relies on this to edit a copy beside
 * the order's own model.
 */
import { type CityInfo, emptyAddress, type GoodsAddressItem } from '#business/bean/mall/GoodsAddressItem.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { ChangeNotifier } from '#platform'
import type { ProvinceModel } from '../city_picker/ProvinceModel.ts'
import { GoodsAddressItemCheck } from './GoodsAddressItemCheck.ts'

/** An address that is shown or edited. */
export class GoodsAddressModel extends ChangeNotifier {
  addressData: GoodsAddressItem
  /** The regions to choose from. */
  readonly provinceModel: ProvinceModel

  constructor(provinceModel: ProvinceModel, addressData = emptyAddress) {
    super()
    this.provinceModel = provinceModel
    this.addressData = addressData
  }

  copyWith(): GoodsAddressModel {
    // Both models start with the same `addressData` object. This works because edits replace the
    // object; a setter that wrote into it would change the order as well.
    return new GoodsAddressModel(this.provinceModel, this.addressData)
  }

  get isValidName(): boolean {
    return GoodsAddressItemCheck.isValidName(this.addressData.receiverName)
  }

  get isValidPhone(): boolean {
    return GoodsAddressItemCheck.isValidPhone(this.addressData.phoneNum)
  }

  get isValidProvince(): boolean {
    // Province and city are enough, since not every city is divided further.
    return this.addressData.province !== '' && this.addressData.city !== ''
  }

  get isValidAddress(): boolean {
    return GoodsAddressItemCheck.isValidAddress(this.addressData.address)
  }

  /** An order can go there. */
  get isExistAddress(): boolean {
    return this.isValidName && this.isValidPhone && this.isValidProvince && this.isValidAddress
  }

  /**
   * Arrow fields keep their `this`, so the form can pass them on as plain handlers.
   */
  setName = (receiverName: string) => this.#change({ receiverName })
  setPhone = (phoneNum: string) => this.#change({ phoneNum })
  setAddress = (address: string) => this.#change({ address })
  setCityInfo = (info: CityInfo) => this.#change(info)

  setDefault = (isDefault: boolean): void => {
    if (isDefault) ReportHolder.goodsAddressReport.clickSetDefault()
    else ReportHolder.goodsAddressReport.clickCancelDefault()
    this.#change({ isDefault })
  }

  #change(fields: Partial<GoodsAddressItem>): void {
    this.addressData = { ...this.addressData, ...fields }
    this.notifyListeners()
  }
}
