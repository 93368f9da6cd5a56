import { type TextStyle, textStyle, UIFontConfig } from '#common/ui/text/UIFontConfig.ts'

const accent = 'var(--accent)'
const dark = '#242424'
const grey = '#7b7b7b'

const medium = (fontSize: number, color: string): TextStyle => ({
  ...UIFontConfig.defaultMedium,
  ...textStyle(fontSize, 500, color),
})

/** The mall's named text styles. Those of medium weight ask for their font when they are first read. */
export const GoodsFonts = {
  get goodsDetailPrice() {
    return medium(22, accent)
  },
  get goodsDetailName() {
    return medium(18, dark)
  },
  get goodsDetailDetailTitle() {
    return medium(16, dark)
  },
  goodsDetailSellOut: textStyle(12, 400, grey, { lineHeight: 1 }),
  goodsDetailTips: textStyle(11, 400, grey),
}
