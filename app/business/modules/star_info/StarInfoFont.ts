import { type TextStyle, textStyle, UIFontConfig } from '#common/ui/text/UIFontConfig.ts'

const medium = (fontSize: number, color: string, lineHeight: number): TextStyle => ({
  ...UIFontConfig.defaultMedium,
  ...textStyle(fontSize, 500, color, { lineHeight }),
})

/** The text styles of a star's page. Those of medium weight ask for their font when they are first read. */
export const StarInfoFont = {
  title: textStyle(14, 600, '#1f1f1f'),
  get highlightsThumb() {
    return medium(8, '#fff', 1.4)
  },
  get highlightsDesc() {
    return medium(10, '#3b3b3b', 1.4)
  },
  get recommendDesc() {
    return medium(13, '#222', 1.38)
  },
}
