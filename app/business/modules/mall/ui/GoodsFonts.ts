import { mediumStyle, textStyle } from '#common/ui/text/UIFontConfig.ts'

const accent = 'var(--accent)'
const dark = '#242424'
const grey = '#7b7b7b'
const count = '#8f8f8f'

const tips = textStyle(11, 400, grey)
const itemNum = textStyle(12, 400, count)
const deliveryLabel = textStyle(11, 400, dark)
const agreement = textStyle(10, 400, dark)
const orderTitle = textStyle(14, 400, dark)

/** The mall's named text styles. Those of medium weight ask for their font when they are first read. */
export const GoodsFonts = {
  get goodsDetailPrice() {
    return mediumStyle(22, accent)
  },
  get goodsDetailName() {
    return mediumStyle(18, dark)
  },
  get goodsDetailDetailTitle() {
    return mediumStyle(16, dark)
  },
  goodsDetailSellOut: textStyle(12, 400, grey, { lineHeight: 1 }),
  goodsDetailTips: tips,

  get goodsSelectTitle() {
    return mediumStyle(14, dark)
  },
  get goodsSelectName() {
    return mediumStyle(18, dark, { lineHeight: 1.2 })
  },
  get goodsSelectPrice() {
    return mediumStyle(14, accent)
  },
  goodsSelectTips: tips,
  goodsSelectItemNum: itemNum,
  goodsSelectGoodsItemName: textStyle(12, 400, accent),
  goodsSelectGoodsItemNameSellOut: textStyle(12, 400, '#9d9d9d'),

  get goodsOrderGoAddress() {
    return mediumStyle(16, dark, { lineHeight: 1.2 })
  },
  get goodsOrderName() {
    return GoodsFonts.goodsOrderGoAddress
  },
  goodsOrderAddress: textStyle(14, 400, dark),
  goodsOrderSumLabel: itemNum,
  goodsOrderSumPrice: textStyle(14, 400, accent),
  goodsOrderDeliverPrice: textStyle(11, 400, accent),
  goodsOrderDeliveryPriceLabel: deliveryLabel,
  goodsOrderTips: tips,
  goodsOrderAgreement0: agreement,
  goodsOrderAgreement1: { ...agreement, color: accent },

  goodsAddressDefault: textStyle(13, 400, dark),
  goodsAddressCityButton: textStyle(17, 400, accent),
  goodsAddressCityItem: textStyle(17, 400, '#000'),

  goodsMyOrderOrderTitle: orderTitle,
  goodsMyOrderOrderText: deliveryLabel,
  get goodsMyOrderInfoState() {
    return mediumStyle(20, accent)
  },
}
