import { type TextStyle, textStyle, UIFontConfig } from '#common/ui/text/UIFontConfig.ts'

const medium = (fontSize: number, color: string, more?: Partial<TextStyle>): TextStyle => ({
  ...UIFontConfig.defaultMedium,
  ...textStyle(fontSize, 500, color, more),
})

/** The custom tab's text styles. Those of medium weight ask for their font when they are first read. */
export const CustomPageFont = {
  customPageTitle: textStyle(18, 700, '#1a2433', { lineHeight: '44px' }),
  get customPageGoodsTitle() {
    return medium(16, '#1f1f1f', { lineHeight: '22px' })
  },
  customPageButton: (color: string) => medium(12, color, { lineHeight: '24px' }),
  get customPageGoodsCardTitle() {
    return medium(12, '#1f1f1f')
  },
  customPageGoodsCardPrice: textStyle(13, 600, '#7f29ff'),
  customPageGoodsCardSellFlag: textStyle(10, 400, '#fff', { lineHeight: '16px' }),
}
