import { mediumStyle, textStyle } from '#common/ui/text/UIFontConfig.ts'

/** The custom tab's text styles. Those of medium weight ask for their font when they are first read. */
export const CustomPageFont = {
  customPageTitle: textStyle(18, 700, '#1a2433', { lineHeight: '44px' }),
  get customPageGoodsTitle() {
    return mediumStyle(16, '#1f1f1f', { lineHeight: '22px' })
  },
  customPageButton: (color: string) => mediumStyle(12, color, { lineHeight: '24px' }),
  get customPageGoodsCardTitle() {
    return mediumStyle(12, '#1f1f1f')
  },
  customPageGoodsCardPrice: textStyle(13, 600, '#7f29ff'),
  customPageGoodsCardSellFlag: textStyle(10, 400, '#fff', { lineHeight: '16px' }),
}
