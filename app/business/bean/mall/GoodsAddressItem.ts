/** Where an order goes. Never changed in place. */
export interface GoodsAddressItem {
  /** 0 while the server hasn't told its number. */
  readonly id: number
  readonly receiverName: string
  readonly phoneNum: string
  readonly province: string
  readonly city: string
  readonly district: string
  /** The district's region code. */
  readonly code: string
  /** Street, house and door. */
  readonly address: string
  readonly isDefault: boolean
}

export type CityInfo = Pick<GoodsAddressItem, 'province' | 'city' | 'district' | 'code'>

export const emptyAddress: GoodsAddressItem = {
  id: 0,
  receiverName: '',
  phoneNum: '',
  province: '',
  city: '',
  district: '',
  code: '',
  address: '',
  isDefault: false,
}

export const isSameAddress = (one: GoodsAddressItem, other: GoodsAddressItem): boolean =>
  (Object.keys(emptyAddress) as (keyof GoodsAddressItem)[]).every((field) => one[field] === other[field])

/** Whether a parcel reaches the same person, whatever number the server gave to the address. */
export const isSamePlace = (one: GoodsAddressItem, other: GoodsAddressItem): boolean =>
  isSameAddress(one, { ...other, id: one.id, isDefault: one.isDefault })
