import { mediumStyle, textStyle } from '#common/ui/text/UIFontConfig.ts'

/** The text styles of a star's page. Those of medium weight ask for their font when they are first read. */
export const StarInfoFont = {
  title: textStyle(14, 600, '#1f1f1f'),
  get highlightsThumb() {
    return mediumStyle(8, '#fff', { lineHeight: 1.4 })
  },
  get highlightsDesc() {
    return mediumStyle(10, '#3b3b3b', { lineHeight: 1.4 })
  },
  get recommendDesc() {
    return mediumStyle(13, '#222', { lineHeight: 1.38 })
  },
}
