import { isValidPhone } from '#system/utils/isValidPhone.ts'

/** What the order server takes as a name, a phone and an address. */
export class GoodsAddressItemCheck {
  static readonly nameCountMax = 17
  static readonly addressCountMax = 100
  /** What may be typed, sign by sign. */
  static readonly nameChatReg = /[一-龥\da-zA-Z]/
  static readonly addressChatReg = /[一-龥\da-zA-Z ]/

  static isValidName = (text: string): boolean => /^[一-龥\da-zA-Z]{2,17}$/.test(text)
  static isValidAddress = (text: string): boolean => /^(?=.*\S)[一-龥\da-zA-Z ]{5,100}$/.test(text)
  static isValidPhone = isValidPhone
}
